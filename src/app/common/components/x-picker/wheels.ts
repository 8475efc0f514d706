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

/** The props of the picker that decide which wheels it has. */
export interface WheelSettings {
  type: string
  dataset: PickerItem[] | PickerItem[][]
  yearSection: number[]
  linkageColumn: number
}

export function wheelLists(
  { type, dataset, yearSection, linkageColumn }: WheelSettings,
  chosenIndexes: number[],
): PickerItem[][] {
  switch (type) {
    case 'area':
      return cascade(dataset as PickerItem[], 3, chosenIndexes)
    case 'linkage':
      return cascade(dataset as PickerItem[], linkageColumn, chosenIndexes)
    case 'section':
      return [0, 1].map(column => (dataset as PickerItem[][])[column] ?? [])
    case 'date': {
      const years = yearsWithin(yearSection)
      const daysOfMonth = new Date(years[chosenIndexes[0]!]?.value ?? NaN, chosenIndexes[1]! + 1, 0).getDate()
      return [years, numberItems(1, 12), numberItems(1, daysOfMonth)]
    }
    case 'time':
      return [numberItems(0, 23), numberItems(0, 59)]
    default:
      return [dataset as PickerItem[]]
  }
}

function cascade(entries: PickerItem[], wheels: number, chosenIndexes: number[]) {
  const lists = [entries]
  while (lists.length < wheels) lists.push(lists.at(-1)![chosenIndexes[lists.length - 1]!]?.children ?? [])
  return lists
}

const numberItems = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ title: String(from + i).padStart(2, '0'), value: from + i }))

function yearsWithin(bounds: number[]) {
  const last = Math.max(...bounds) || new Date().getFullYear()
  const first = Math.min(...bounds) || 1949
  return last < first ? [] : numberItems(first, last).reverse()
}

/** Returns the new indexes: wheels that depend on the turned one are reset. */
export function turnWheel(type: string, chosenIndexes: number[], wheel: number, index: number) {
  const resetsNext = ['area', 'linkage', 'date'].includes(type)
  return chosenIndexes.map((previousIndex, at) => {
    if (at === wheel) return index
    return resetsNext && at > wheel ? 0 : previousIndex
  })
}

/** Returns the indexes of the entries with these titles ("河北省 石家庄市"), as far as they are found. */
export function preselect(settings: WheelSettings, chosenIndexes: number[], titles: string) {
  for (const [wheel, title] of titles.split(' ').entries()) {
    const index = wheelLists(settings, chosenIndexes)[wheel]?.findIndex(entry => entry.title === title) ?? -1
    if (index < 0) break
    chosenIndexes = turnWheel(settings.type, chosenIndexes, wheel, index)
  }
  return chosenIndexes
}

export function pickerResult(lists: PickerItem[][], chosenIndexes: number[]): PickerResult {
  const entries = lists.map((list, wheel) => list[chosenIndexes[wheel]!] ?? null)
  const titles = entries.map(entry => entry && (entry.title ?? ''))
  const values = entries.map((entry, wheel) => (entry && 'value' in entry ? entry.value : titles[wheel]))
  return {
    titles,
    values,
    title: titles.join(' '),
    value: values.join(' '),
    checked: entries.map(entry => {
      if (!entry) return null
      const ownFields = { ...entry }
      delete ownFields.children
      return ownFields
    }),
  }
}
