// Notices are HTML from outside. Removes what could run, load or lead elsewhere, but keeps the formatting.
// Users can't reach the pages with notices yet.
import DOMPurify from 'dompurify'

// prettier-ignore
const allowedTags = [
  'p', 'div', 'span', 'br', 'hr', 'blockquote', 'pre', 'center', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6',
  'b', 'strong', 'i', 'em', 'u', 's', 'del', 'ins', 'sub', 'sup', 'small', 'big', 'font',
  'ul', 'ol', 'li', 'dl', 'dt', 'dd', 'table', 'caption', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td',
]

// prettier-ignore
const allowedStyles = new Set([
  'color', 'background-color', 'font-weight', 'font-style', 'font-size', 'text-align', 'text-indent', 'text-decoration-line',
  'line-height',
])

// A separate instance, as the hook is only for notices.
const purifier = DOMPurify(window)
purifier.addHook('afterSanitizeAttributes', element => {
  const { style } = element as HTMLElement
  for (const property of [...(style ?? [])]) if (!allowedStyles.has(property)) style.removeProperty(property)
})

export const sanitizeNotice = (letter: string) =>
  purifier.sanitize(letter, {
    ALLOWED_TAGS: allowedTags,
    ALLOWED_ATTR: ['style', 'align', 'border', 'color', 'colspan', 'rowspan'],
  })
