import { asNumber } from './asNumber'

type Distinct<Codes> = {
  [Name in keyof Codes]: Codes[Name] extends Codes[Exclude<keyof Codes, Name>] ? 'This code is taken.' : Codes[Name]
}

/** The service's codes by name. A table that holds the same code twice doesn't compile. */
export const codeTable = <const Codes extends Record<string, number>>(codes: Distinct<Codes>) => codes as Codes

export const nameOfCode = <Name extends string>(codes: Record<Name, number>, code: unknown) =>
  (Object.keys(codes) as Name[]).find(name => codes[name] === asNumber(code))
