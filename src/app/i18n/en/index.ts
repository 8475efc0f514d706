const files = import.meta.glob<Readonly<Record<string, string>>>(['./*.ts', '!./index.ts'], { eager: true, import: 'lang' })

export const lang: Readonly<Record<string, string>> = Object.assign({}, ...Object.values(files))
