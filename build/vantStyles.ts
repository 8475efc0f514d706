import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

// Styles are imported by their files, not by the package's name: the dev server would rebuild the package for each new control.
const controlsFolder = fileURLToPath(new URL('../node_modules/vant/es', import.meta.url))

/** `import { Popup } from 'vant'` brings the styles of just these controls along. */
export function vantStyles(): Plugin {
  const vantImport = /import\s*\{([^}]+)\}\s*from\s*['"]vant['"]/g
  const toKebabCase = (name: string) => name.replace(/[A-Z]/g, (letter, index) => (index ? '-' : '') + letter.toLowerCase())
  return {
    name: 'vant-styles',
    enforce: 'post',
    // The kit's own icons come as a whole font, which nobody needs: the app has its own (IconGlyph).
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
