import { display } from './figures.ts'

/** The figures of the meters' guides, by folder and file. */
export const meterGuides: Record<string, string> = {
  'wifi/image4.jpeg': display('126.50', { unit: 'kWh', word: '剩余电量' }),
}
