import { lang } from './global'

/** The unit behind a number: one that starts with a small letter gets a space (5 kWh). */
export const unitText = (unit: string) => lang(unit).replace(/^(?=[a-z])/, ' ')
