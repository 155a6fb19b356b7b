/**
 * Texts from the server may hold markup. Only what formats a text is let through: nothing that acts,
 * frames another page or looks like a part of the app.
 */
import DOMPurify from 'dompurify'

const text = ['p', 'br', 'div', 'span', 'a', 'b', 'strong', 'i', 'em', 'u', 's', 'small', 'sub', 'sup', 'mark']
const blocks = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'ul', 'ol', 'li', 'dl', 'dt', 'dd', 'blockquote', 'hr', 'pre']
const others = ['img', 'figure', 'figcaption', 'table', 'caption', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td']

const attributes = ['href', 'src', 'alt', 'title', 'lang', 'dir', 'colspan', 'rowspan', 'start']

export const cleanHtml = (html: string, { withAttributes = true } = {}): string =>
  DOMPurify.sanitize(html, {
    ALLOWED_TAGS: [...text, ...blocks, ...others],
    ALLOWED_ATTR: withAttributes ? attributes : [],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })
