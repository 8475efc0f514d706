import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const lateFilesPath = fileURLToPath(new URL('../src/host/lateFiles.ts', import.meta.url))

/** Every import() of the built app fetches its files before it runs; `src/host/lateFiles.ts` says why. */
export function fetchBeforeImport(): Plugin {
  return {
    name: 'fetch-before-import',
    apply: 'build',
    config: () => ({
      build: {
        modulePreload: {
          // Vite leaves out the list where a file needs no other.
          resolveDependencies: (file, files, { hostType }) => (hostType === 'js' && !files.length ? [file] : files),
        },
      },
    }),
    transform(code, id) {
      // Vite has each import() go through this function, with the list of its files.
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
