import { environment } from '@/app/environment'

const faces = new Map<string, FontFace>()

/** A family that is registered again gets the new address. */
export function registerFont(family: string, address: string) {
  const face = new FontFace(family, `url("${address}")`, { display: 'block' })
  const former = faces.get(family)
  if (former) document.fonts.delete(former)
  faces.set(family, face)
  document.fonts.add(face)
}

/** `iconfont2`: the seven-segment digits of a meter's display. */
export const initIconFont = () => registerFont('iconfont2', `${environment.RESOURCEHOME}/ds_digital/DS-DIGI.ttf`)
