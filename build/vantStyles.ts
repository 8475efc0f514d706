import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

// Styles are imported by file path. By package name, the dev server would bundle the package again for each new control.
const controlsFolder = fileURLToPath(new URL('../node_modules/vant/es', import.meta.url))

/** Makes `import { Popup } from 'vant'` load the styles of `Popup`, too, and of no other control. */
export function vantStyles(): Plugin {
  const vantImport = /import\s*\{([^}]+)\}\s*from\s*['"]vant['"]/g
  const toKebabCase = (name: string) => name.replace(/[A-Z]/g, (letter, index) => (index ? '-' : '') + letter.toLowerCase())
  return {
    name: 'vant-styles',
    enforce: 'post',
    // Leaves out Vant's icon font: the app has its own (IconGlyph).
    load: id => (id.includes('vant/es/icon/index.css') ? '' : undefined),
    transform(code, id) {
      if (id.includes('node_modules') || id.includes('?raw') || !code.includes('vant')) return
      const controls = [...code.matchAll(vantImport)]
        .flatMap(([, names]) => names!.split(','))
        .map(name => name.trim().split(/\s+as\s+/)[0]!)
        .filter(name => /^[A-Z]/.test(name) && !name.endsWith('Props'))
      if (!controls.length) return
      return {
        code: `${controls.map(name => `import '${controlsFolder}/${toKebabCase(name)}/style/index.mjs'`).join('\n')}\n${code}`,
        map: null,
      }
    },
  }
}
