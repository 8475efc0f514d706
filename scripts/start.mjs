// The app on a phone's screen, over a service in memory: everything in one process.
import { installPackages } from './install.mjs'

installPackages()
const { createServer } = await import('vite')
const server = await createServer()
await server.listen()
const { accountsToTry } = await server.ssrLoadModule('/standin/service/seed.ts')

console.log('\n  The app is at:')
server.printUrls()
console.log('\n  Accounts to try:')
for (const { accountid, password, who } of accountsToTry) console.log(`    ${accountid.padEnd(12)} ${password}   ${who}`)
console.log('\n  Other phones: add ?platform=iOS or ?locale=en-US to the address.\n')
