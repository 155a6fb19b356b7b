import './PostText.css'
import { useMemo } from 'preact/hooks'
import { cleanHtml } from '../../widgets/texts/clean_html'
import { marked } from './hashtags'

/** What somebody wrote, with its hashtags and addresses marked. */
export function PostText({ text }: { readonly text: string }) {
  const html = useMemo(() => marked(cleanHtml(text, { withAttributes: false })), [text])
  return <span class="post-text" dangerouslySetInnerHTML={{ __html: html }} />
}
