// The service's codes by names: a table holds the code for each name.
import { asNumber } from './asNumber'

type Distinct<Codes> = {
  [Name in keyof Codes]: Codes[Name] extends Codes[Exclude<keyof Codes, Name>] ? 'This code is taken.' : Codes[Name]
}

/** A table in which no code stands twice: that wouldn't compile. */
export const codeTable = <const Codes extends Record<string, number>>(codes: Distinct<Codes>) => codes as Codes

/** The name of a code as it came; undefined for one that the table lacks. */
export const nameOfCode = <Name extends string>(codes: Record<Name, number>, code: unknown) =>
  (Object.keys(codes) as Name[]).find(name => codes[name] === asNumber(code))
