import type { Plugin } from 'vite'

/** `import { Popup } from 'vant'` brings the styles of just these controls along. */
export function kitStyles(): Plugin {
  const named = /import\s*\{([^}]+)\}\s*from\s*['"]vant['"]/g
  const folder = (name: string) => name.replace(/[A-Z]/g, (letter, at) => (at ? '-' : '') + letter.toLowerCase())
  return {
    name: 'kit-styles',
    enforce: 'post',
    transform(code, id) {
      if (id.includes('node_modules') || !code.includes('vant')) return
      const controls = [...code.matchAll(named)]
        .flatMap(([, names]) => names!.split(','))
        .map(name => name.trim().split(/\s+as\s+/)[0]!)
        .filter(name => /^[A-Z]/.test(name) && !name.endsWith('Props'))
      if (!controls.length) return
      return { code: `${controls.map(name => `import 'vant/es/${folder(name)}/style/index'`).join('\n')}\n${code}`, map: null }
    },
  }
}
