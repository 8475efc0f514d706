import { lang } from './global'

/** A unit as it follows a number: one in Latin letters stands apart from it. */
export const unitText = (unit: string) => lang(unit).replace(/^(?=[a-z])/, ' ')
