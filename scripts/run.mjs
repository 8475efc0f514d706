// Runs a program of an npm package, and first installs the packages if they are missing: `node scripts/run.mjs vite build`.
import { installChromium, installPackages, run } from './install.mjs'

const command = process.argv.slice(2)
installPackages()
if (command[0] === 'vitest') await installChromium()
process.exit(run('npx', '--no-install', ...command) ? 0 : 1)
