// Runs a program of an npm package, and first installs the packages if they are missing: `node scripts/run.mjs vite build`.
import { installPackages, run } from './install.mjs'

installPackages()
process.exit(run('npx', '--no-install', ...process.argv.slice(2)) ? 0 : 1)
