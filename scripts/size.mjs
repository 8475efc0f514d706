// Prints what a phone loads, compressed, until the login page is there.
import { gzipSync } from 'node:zlib'
import { installPackages } from './install.mjs'

installPackages()
const { build } = await import('vite')

const limit = 80
const { output } = await build({ logLevel: 'error', build: { write: false } })
const chunks = new Map(output.filter(({ type }) => type === 'chunk').map(chunk => [chunk.fileName, chunk]))
const assets = new Map(output.filter(({ type }) => type === 'asset').map(asset => [asset.fileName, asset]))

const needed = new Set()
function need(name) {
  const chunk = chunks.get(name)
  if (!chunk || needed.has(name)) return
  needed.add(name)
  chunk.imports.forEach(need)
  chunk.viteMetadata?.importedCss.forEach(style => needed.add(style))
}
for (const { fileName, isEntry, facadeModuleId } of chunks.values())
  if (isEntry && facadeModuleId.endsWith('index.html')) need(fileName)

const sizeOf = name => gzipSync(chunks.get(name)?.code ?? assets.get(name).source).length / 1000
const sizes = [...needed].map(name => ({ name, size: sizeOf(name) })).sort((a, b) => b.size - a.size)
for (const { name, size } of sizes) console.log(`${size.toFixed(1).padStart(8)} kB  ${name}`)
const total = sizes.reduce((sum, { size }) => sum + size, 0)
console.log(`${total.toFixed(1).padStart(8)} kB  until the login page (at most ${limit})`)
process.exit(total > limit ? 1 : 0)
