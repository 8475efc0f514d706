// Runs all checks that a change has to pass, side by side.
import { spawn } from 'node:child_process'
import { installChromium, installPackages } from './install.mjs'

installPackages()
await installChromium()

const checks = {
  types: 'vue-tsc --noEmit',
  lint: 'eslint .',
  format: 'prettier --check --log-level warn .',
  build: 'vite build --logLevel warn',
  tests: 'vitest run',
}

/**
 * A check resolves its promise with any exit status, so one failure doesn't cut the others short.
 * Results keep the order of `checks`, whichever finishes first.
 */
const results = await Promise.all(
  Object.entries(checks).map(
    ([name, command]) =>
      new Promise(resolve => {
        const startedAt = Date.now()
        // Vitest writes straight to the terminal. The others are collected, so that parallel
        // outputs don't mix. With `inherit`, `check.stdout` is null, hence the `?.` below.
        const outputTarget = name === 'tests' ? 'inherit' : 'pipe'
        const check = spawn('npx', ['--no-install', ...command.split(' ')], {
          stdio: ['ignore', outputTarget, outputTarget],
          shell: process.platform === 'win32',
        })
        let output = ''
        check.stdout?.on('data', text => (output += text))
        check.stderr?.on('data', text => (output += text))
        // `close` comes after the output streams have ended, so `output` is complete here.
        check.on('close', status => resolve({ name, status, output, seconds: Math.round((Date.now() - startedAt) / 1000) }))
      }),
  ),
)

for (const { name, status, output, seconds } of results) {
  if (status !== 0 && output) console.log(`\n${output}`)
  console.log(`${status === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`)
}
process.exit(results.some(({ status }) => status !== 0) ? 1 : 0)
