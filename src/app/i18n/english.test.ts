import ts from 'typescript'
import { expect, test } from 'vitest'
import { parse, type SFCTemplateBlock } from 'vue/compiler-sfc'
import { lang as en } from './en'

const sources = import.meta.glob<string>(
  [
    '../**/*.{ts,vue}',
    '!../**/*.test.ts',
    '!../i18n/**',
    // These stay Chinese: the names of places and banks, legal texts and guides.
    '!../common/data/**',
    '!../features/cards/{bankname,payingBanks}.ts',
    '!../features/documents/**',
    '!../features/{guides,help}/**/*.ts',
    '!../features/leases/rentSamples.ts',
    // So do the older monitoring pages and those for developers, which no screen links to.
    '!../features/monitoring/{*.vue,deviceGauges.ts}',
    '!../common/views/device-tab/device-three/*',
    '!../modules/pages/{canvas,com,demo,device,device-detail,home-one,plogin,re-log,serch-device,serch-warn,test,test1,warn-detail}/*',
  ],
  { query: '?raw', import: 'default', eager: true },
)

const isChinese = (text: string) => /[\u3001-\u303f\u4e00-\u9fff\uff01-\uff5e]/.test(text)
const asPattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
const keys = Object.keys(en)
const knownTexts = new Set(keys)

/** Chinese texts in code without a translation. A text with values in it (`${…}`) needs one for at least one value. */
function findUntranslated(code: string) {
  const untranslated: string[] = []
  const visit = (node: ts.Node) => {
    if (ts.isStringLiteralLike(node) && isChinese(node.text) && !knownTexts.has(node.text)) untranslated.push(node.text)
    if (ts.isTemplateExpression(node)) {
      const pieces = [node.head.text, ...node.templateSpans.map(({ literal }) => literal.text)]
      const whole = new RegExp(`^${pieces.map(asPattern).join('.+')}$`, 's')
      if (pieces.some(isChinese) && !keys.some(key => whole.test(key))) untranslated.push(pieces.join('…'))
    }
    ts.forEachChild(node, visit)
  }
  visit(ts.createSourceFile('', code, ts.ScriptTarget.Latest))
  return untranslated
}

type Node = NonNullable<SFCTemplateBlock['ast']>['children'][number]

/** The same for a template. Also finds Chinese texts outside `lang`, except in props of components: these translate them. */
function findUntranslatedInTemplate(node: Node): string[] {
  if ('tag' in node) {
    const isComponent = /[A-Z-]/.test(node.tag)
    const props = node.props.flatMap(prop => {
      if ('exp' in prop) return findUntranslated(`(${prop.exp?.loc.source})`)
      const text = 'value' in prop ? (prop.value?.content ?? '') : ''
      return isChinese(text) && !(isComponent && knownTexts.has(text)) ? [text] : []
    })
    return [...props, ...node.children.flatMap(findUntranslatedInTemplate)]
  }
  const { source } = node.loc
  if (source.startsWith('{{')) return findUntranslated(source.slice(2, -2))
  return isChinese(source) && !source.startsWith('<!--') ? [source.trim()] : []
}

test('has an English translation for every Chinese text', () => {
  const untranslatedByFile = Object.entries(sources).map(([file, source]) => {
    if (file.endsWith('.ts')) return [file, findUntranslated(source)]
    const { script, scriptSetup, template } = parse(source).descriptor
    const code = [script, scriptSetup].flatMap(block => findUntranslated(block?.content ?? ''))
    return [file, [...code, ...(template?.ast?.children.flatMap(findUntranslatedInTemplate) ?? [])]]
  })
  const failureHint = 'Their English belongs in i18n/en. Files that stay Chinese are named at the top of this test.'
  expect(Object.fromEntries(untranslatedByFile.filter(([, texts]) => texts!.length)), failureHint).toEqual({})
})
