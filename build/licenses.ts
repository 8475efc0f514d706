import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const fileName = 'licenses.txt'

/** Missing from Vite's own list: the icon font is no script, and the chart library has several licence texts. */
const extraFiles = ['@tabler/icons-webfont/LICENSE', 'echarts/NOTICE', 'echarts/licenses/LICENSE-d3']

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
