// Pictures that are part of the app. Browsers get them bundled; the dev server runs in plain Node and reads them from the disk.
const bundledPictures =
  typeof window === 'undefined'
    ? undefined
    : import.meta.glob<string>('../../src/app/pictures/*.svg', { eager: true, query: '?raw', import: 'default' })

export function appPicture(file: string): string | undefined {
  const path = `../../src/app/pictures/${file.split('.')[0]}.svg`
  if (bundledPictures) return bundledPictures[path]
  const { existsSync, readFileSync } = process.getBuiltinModule('node:fs')
  const place = new URL(path, import.meta.url)
  return existsSync(place) ? readFileSync(place, 'utf8') : undefined
}
