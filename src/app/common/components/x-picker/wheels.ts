// Which entries a picker's wheels hold, and what the chosen ones report.

export interface PickerItem {
  title?: string | number
  value?: unknown
  /** The entries of the next wheel while this one is chosen. */
  children?: PickerItem[]
}

export interface PickerResult {
  titles: (string | number | null)[]
  values: unknown[]
  title: string
  value: string
  checked: (Omit<PickerItem, 'children'> | null)[]
}

export interface WheelSettings {
  /** `area`, `linkage`, `section`, `date`, `time`; anything else is a single wheel. */
  type: string
  /** The first wheel's entries; of `section` the lists of both wheels. */
  dataset: PickerItem[] | PickerItem[][]
  yearSection: number[]
  linkageColumn: number
}

/** The entries of every wheel, given the place of the chosen entry in each. */
export function wheelLists({ type, dataset, yearSection, linkageColumn }: WheelSettings, chosen: number[]): PickerItem[][] {
  switch (type) {
    case 'area':
      return cascade(dataset as PickerItem[], 3, chosen)
    case 'linkage':
      return cascade(dataset as PickerItem[], linkageColumn, chosen)
    case 'section':
      return [0, 1].map(column => (dataset as PickerItem[][])[column] ?? [])
    case 'date': {
      const years = yearsWithin(yearSection)
      const daysOfMonth = new Date(years[chosen[0]!]?.value ?? NaN, chosen[1]! + 1, 0).getDate()
      return [years, numbers(1, 12), numbers(1, daysOfMonth)]
    }
    case 'time':
      return [numbers(0, 23), numbers(0, 59)]
    default:
      return [dataset as PickerItem[]]
  }
}

function cascade(entries: PickerItem[], wheels: number, chosen: number[]) {
  const lists = [entries]
  while (lists.length < wheels) lists.push(lists.at(-1)![chosen[lists.length - 1]!]?.children ?? [])
  return lists
}

const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ title: String(from + i).padStart(2, '0'), value: from + i }))

function yearsWithin(bounds: number[]) {
  const last = Math.max(...bounds) || new Date().getFullYear()
  const first = Math.min(...bounds) || 1949
  return last < first ? [] : numbers(first, last).reverse()
}

/** The chosen places once a wheel has been turned. The wheels whose entries follow from it start anew. */
export function turned(type: string, chosen: number[], wheel: number, place: number) {
  const restart = ['area', 'linkage', 'date'].includes(type)
  return chosen.map((old, at) => (at === wheel ? place : restart && at > wheel ? 0 : old))
}

/** The chosen places with the entries of these titles ("河北省 石家庄市") chosen, as far as they are found. */
export function preselected(settings: WheelSettings, chosen: number[], titles: string) {
  for (const [wheel, title] of titles.split(' ').entries()) {
    const place = wheelLists(settings, chosen)[wheel]?.findIndex(entry => entry.title === title) ?? -1
    if (place < 0) break
    chosen = turned(settings.type, chosen, wheel, place)
  }
  return chosen
}

export function pickerResult(lists: PickerItem[][], chosen: number[]): PickerResult {
  const entries = lists.map((list, wheel) => list[chosen[wheel]!] ?? null)
  const titles = entries.map(entry => entry && (entry.title ?? ''))
  const values = entries.map((entry, wheel) => (entry && 'value' in entry ? entry.value : titles[wheel]))
  return {
    titles,
    values,
    title: titles.join(' '),
    value: values.join(' '),
    checked: entries.map(entry => {
      if (!entry) return null
      const own = { ...entry }
      delete own.children
      return own
    }),
  }
}
