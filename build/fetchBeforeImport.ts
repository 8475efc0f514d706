import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const lateFilesPath = fileURLToPath(new URL('../src/host/lateFiles.ts', import.meta.url))

/** Makes every import() of the built app fetch its files first; `src/host/lateFiles.ts` says why. */
export function fetchBeforeImport(): Plugin {
  return {
    name: 'fetch-before-import',
    apply: 'build',
    config: () => ({
      build: {
        modulePreload: {
          // For a file that imports no other, Vite's list is empty: even the file itself is missing.
          resolveDependencies: (file, files, { hostType }) => (hostType === 'js' && !files.length ? [file] : files),
        },
      },
    }),
    transform(code, id) {
      // Vite runs each import() through `__vitePreload`, with the list of its files.
      if (id !== '\0vite/preload-helper.js') return
      const patchedCode = code.replace('export const __vitePreload =', 'const importNow =')
      if (patchedCode === code) this.error('Vite loads late code in another way now: no import() fetches its files first')
      return {
        code: `import { fetchFiles } from ${JSON.stringify(lateFilesPath)}
${patchedCode}
export const __vitePreload = (load, files = [], importer) =>
  fetchFiles(files.map(file => assetsURL(file, importer))).then(() => importNow(load, files, importer))`,
        map: null,
      }
    },
  }
}
