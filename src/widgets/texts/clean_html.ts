/**
 * Texts from the server may hold markup. Only what formats a text is let through: nothing that acts,
 * frames another page or looks like a part of the app.
 */
import DOMPurify from 'dompurify'
import { pictureAddress } from '../../common/picture_address'
import { t } from '../../runtime/texts'

const text = ['p', 'br', 'div', 'span', 'a', 'b', 'strong', 'i', 'em', 'u', 's', 'small', 'sub', 'sup', 'mark']
const blocks = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'ul', 'ol', 'li', 'dl', 'dt', 'dd', 'blockquote', 'hr', 'pre']
const others = ['img', 'figure', 'figcaption', 'table', 'caption', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td']

const attributes = ['href', 'src', 'alt', 'title', 'lang', 'dir', 'colspan', 'rowspan', 'start']

// A video, or another page's frame, leaves a link to it.
DOMPurify.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (!(node instanceof Element) || !['iframe', 'video'].includes(tagName)) return
  const address = node.getAttribute('src') ?? node.querySelector('source')?.getAttribute('src')
  if (!address) return
  const link = document.createElement('a')
  link.href = address
  link.textContent = t('HTML-1-1', 'Ver o vídeo')
  // What comes after it is cleaned in its turn.
  node.after(link)
})

DOMPurify.addHook('afterSanitizeAttributes', node => {
  const address = node.tagName === 'IMG' && node.getAttribute('src')
  if (address) node.setAttribute('src', pictureAddress(address))
})

export const cleanHtml = (html: string, { withAttributes = true } = {}): string =>
  DOMPurify.sanitize(html, {
    ALLOWED_TAGS: [...text, ...blocks, ...others],
    ALLOWED_ATTR: withAttributes ? attributes : [],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })
