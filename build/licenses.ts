import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const fileName = 'licenses.txt'

/** What Vite's own list leaves out: the icon font is no script, and the chart library has more than one text. */
const extraFiles = ['@tabler/icons-webfont/LICENSE', 'echarts/NOTICE', 'echarts/licenses/LICENSE-d3']

/** Every build holds the licences of the packages in it, in `licenses.txt`. */
export function licenses(): Plugin {
  const readLicense = (file: string) => readFileSync(new URL(`../node_modules/${file}`, import.meta.url), 'utf8').trim()
  return {
    name: 'licenses',
    config: () => ({ build: { license: { fileName } } }),
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const licenseList = bundle[fileName]
        if (licenseList?.type !== 'asset') throw new Error(`There is no ${fileName} to complete`)
        licenseList.source = [licenseList.source, ...extraFiles.map(file => `## ${file}\n\n${readLicense(file)}\n`)].join('\n')
      },
    },
  }
}
