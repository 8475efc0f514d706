// The text of a notice is HTML from outside. What gives it its shape stays; what could act, load or lead elsewhere goes.
// No road leads to its page yet.
import DOMPurify from 'dompurify'

const allowedTags = [
  ...['p', 'div', 'span', 'br', 'hr', 'blockquote', 'pre', 'center', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'],
  ...['b', 'strong', 'i', 'em', 'u', 's', 'del', 'ins', 'sub', 'sup', 'small', 'big', 'font'],
  ...['ul', 'ol', 'li', 'dl', 'dt', 'dd', 'table', 'caption', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td'],
]

const allowedStyles = new Set([
  ...['color', 'background-color', 'font-weight', 'font-style', 'font-size', 'text-align', 'text-indent'],
  ...['text-decoration-line', 'line-height'],
])

// An instance of its own: the hook is for notices alone.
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
