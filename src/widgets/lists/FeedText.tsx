import { lazily } from '../lazily'

const Html = lazily(
  async () => (await import('../texts/Html')).Html,
  ({ text }) => text.replace(/<[^>]*>/g, ''),
)

/** A headline from the server. Hardly any holds markup, so what cleans it is loaded for the first one that does. */
export const FeedText = ({ text }: { readonly text: string }) =>
  /[<&]/.test(text) ? <Html text={text} hasLinks={false} /> : text
