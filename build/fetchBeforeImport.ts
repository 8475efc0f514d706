import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const lateFilesPath = fileURLToPath(new URL('../src/host/lateFiles.ts', import.meta.url))

/** Every import() of the built app fetches its files before it runs; `src/host/lateFiles.ts` says why. */
export function fetchBeforeImport(): Plugin {
  return {
    name: 'fetched-first',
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
      const renamed = code.replace('export const __vitePreload =', 'const importNow =')
      if (renamed === code) this.error('Vite loads late code in another way now: no import() fetches its files first')
      return {
        code: `import { fetchFiles } from ${JSON.stringify(lateFilesPath)}
${renamed}
export const __vitePreload = (load, files = [], importer) =>
  fetchFiles(files.map(file => assetsURL(file, importer))).then(() => importNow(load, files, importer))`,
        map: null,
      }
    },
  }
}
