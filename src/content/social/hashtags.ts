const longest = 100

/** A post as a list shows it; half an emoji is none. */
export const shortened = (text: string): string =>
  text.length > longest ? `${text.slice(0, longest - 3).replace(/[\uD800-\uDBFF]$/, '')}...` : text

/**
 * Sets the hashtags and web addresses of a cleaned text off from the rest. They lead nowhere, and neither do
 * links that came with the text: all of a post is one thing to tap. No tag may have attributes: a ">" in one would
 * be taken for the end of its tag.
 */
export const marked = (clean: string): string =>
  clean
    .replaceAll('&nbsp;', '\u00a0')
    .split(/(<[^>]*>)/)
    .map((part, index) =>
      index % 2
        ? part.replace(/^<\/?a\b.*/, '')
        : part.replace(/https?:\/\/\S+|#[\p{L}\p{N}_]+/gu, '<span class="hashtag-text">$&</span>'),
    )
    .join('')
