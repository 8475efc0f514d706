/*
 * Maps the paths of the monitoring images to two switches and four coloured icons, all drawn when
 * the module loads.
 */
import { colour, lines, svg } from './draw.ts'

/**
 * `knob` is the centre of a rounded end: the track runs from 5 to 65 with radius 16, hence 21 and
 * 49.
 */
const toggle = (track: string, knob: number) =>
  svg(
    70,
    70,
    `<rect x="5" y="19" width="60" height="32" rx="16" fill="${track}"/><circle cx="${knob}" cy="35" r="12" fill="${colour.white}"/>`,
  )

const counter = (name: Parameters<typeof lines>[0], stroke: string) => svg(40, 40, lines(name, stroke), '24 24')

export const monitoringPictures: Record<string, string> = {
  'monitoring/switchOff.png': toggle(colour.faint, 21),
  'monitoring/switchOn.png': toggle(colour.green, 49),
  'monitoring/devices.png': counter('building', colour.accent),
  'monitoring/warnings.png': counter('bell', colour.green),
  'monitoring/faults.png': counter('cross', colour.red),
  'monitoring/offline.png': counter('exit', colour.grey),
}
