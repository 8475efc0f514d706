import { environment } from '@/app/environment'

const faces = new Map<string, FontFace>()

/**
 * A family that is registered again gets the new address. A font that was lost is asked for again after ten seconds; what stands in
 * its place (`swap`) doesn't vanish for that.
 */
export function registerFont(family: string, address: string, display: FontDisplay = 'block') {
  const face = new FontFace(family, `url("${address}")`, { display })
  const former = faces.get(family)
  if (former) document.fonts.delete(former)
  faces.set(family, face)
  document.fonts.add(face)
  face.loaded.catch(() => setTimeout(() => faces.get(family) === face && registerFont(family, address, 'swap'), 10_000))
}

/** `iconfont2`: the seven-segment digits of a meter's display. */
export const initIconFont = () => registerFont('iconfont2', `${environment.RESOURCEHOME}/ds_digital/DS-DIGI.ttf`)
