// Prints the compressed size of the files that a phone loads until the login page shows.
import { gzipSync } from 'node:zlib'
import { installPackages } from './install.mjs'

installPackages()
const { build } = await import('vite')

const maxSize = 80
const { output } = await build({ logLevel: 'error', build: { write: false } })
const chunks = new Map(output.filter(({ type }) => type === 'chunk').map(chunk => [chunk.fileName, chunk]))
const assets = new Map(output.filter(({ type }) => type === 'asset').map(asset => [asset.fileName, asset]))

const loginFiles = new Set()
function addWithImports(name) {
  const chunk = chunks.get(name)
  if (!chunk || loginFiles.has(name)) return
  loginFiles.add(name)
  chunk.imports.forEach(addWithImports)
  chunk.viteMetadata?.importedCss.forEach(style => loginFiles.add(style))
}
for (const { fileName, isEntry, facadeModuleId } of chunks.values())
  if (isEntry && facadeModuleId.endsWith('index.html')) addWithImports(fileName)

const compressedSize = name => gzipSync(chunks.get(name)?.code ?? assets.get(name).source).length / 1000
const sizes = [...loginFiles].map(name => ({ name, size: compressedSize(name) })).sort((a, b) => b.size - a.size)
for (const { name, size } of sizes) console.log(`${size.toFixed(1).padStart(8)} kB  ${name}`)
const total = sizes.reduce((sum, { size }) => sum + size, 0)
console.log(`${total.toFixed(1).padStart(8)} kB  until the login page (at most ${maxSize})`)
process.exit(total > maxSize ? 1 : 0)
