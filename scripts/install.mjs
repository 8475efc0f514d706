// Installs what is missing, so that a fresh machine needs nothing but Node.js.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

export const run = (command, ...args) =>
  spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' }).status === 0

export function installPackages() {
  const installedLock = 'node_modules/.package-lock.json'
  const isUpToDate = existsSync(installedLock) && statSync(installedLock).mtimeMs >= statSync('package-lock.json').mtimeMs
  if (isUpToDate) return
  console.log('Installing the packages …')
  // With NODE_ENV=production, as on machines that build for users, npm would leave out the dev dependencies.
  if (!run('npm', 'ci', '--include=dev', '--no-audit', '--no-fund')) process.exit(1)
}

/** Installs Chromium on Debian if the user is root. Elsewhere, it tells them what to install and exits. */
export async function installChromium() {
  const { findChromium } = await import('./findChromium.mjs')
  if (findChromium()) return
  const canInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  if (canInstall) {
    console.log('Installing Chromium …')
    const quietOptions = ['-qq', '-o', 'Dpkg::Use-Pty=0']
    if (run('apt-get', 'update', ...quietOptions))
      run('apt-get', 'install', '-y', '--no-install-recommends', ...quietOptions, 'chromium', 'fonts-noto-cjk')
  }
  if (findChromium()) return
  console.error('The tests need Chromium or Chrome: install it, or name its program in the variable CHROMIUM.')
  process.exit(1)
}
