// Starts the app on a stand-in phone, over a service in memory, all in one process.
import { installPackages } from './install.mjs'

installPackages()
const { createServer } = await import('vite')
const server = await createServer({ server: { host: true } }) // for a real phone nearby
await server.listen()
const { cardsToTry } = await server.ssrLoadModule('/standin/service/bank.ts')
const { accountsToTry } = await server.ssrLoadModule('/standin/service/seed.ts')

console.log('\n  The app is at:')
server.printUrls()
console.log('\n  Accounts to try:')
for (const { accountid, password, description } of accountsToTry)
  console.log(`    ${accountid.padEnd(12)} ${password}   ${description}`)
console.log('    Tenants of the meters that you add log in with their phone numbers and the same password.')
console.log('\n  Bank cards to try: 6222 02… and 6228 48… with up to 19 digits. One that ends in:')
for (const { ending, outcome, description = outcome } of cardsToTry) console.log(`    ${ending}   ${description}`)
console.log("  The bank's SMS codes are printed here.")
console.log('\n  Other phones: add ?platform=iOS or ?locale=en-US to the address.\n')
