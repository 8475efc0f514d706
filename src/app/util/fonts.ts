import { environment } from '@/app/environment'

const faces = new Map<string, FontFace>()

/**
 * Replaces an earlier font of this family. If the font fails to load, this tries again after ten seconds, and keeps the text
 * visible in the meantime (`swap`).
 */
export function registerFont(family: string, address: string, display: FontDisplay = 'block') {
  const face = new FontFace(family, `url("${address}")`, { display })
  const previousFace = faces.get(family)
  if (previousFace) document.fonts.delete(previousFace)
  faces.set(family, face)
  document.fonts.add(face)

  function retry() {
    const isReplaced = faces.get(family) !== face
    if (!isReplaced) registerFont(family, address, 'swap')
  }
  face.loaded.catch(() => setTimeout(retry, 10_000))
}

/** `iconfont2`: the seven-segment digits of a meter's display. */
export const initIconFont = () => registerFont('iconfont2', `${environment.RESOURCEHOME}/ds_digital/DS-DIGI.ttf`)
