/** What the newsroom publishes, and its text as a reader gets it. */
import { inLanguage, type Titles } from '../common/in_language'

/** Paragraphs; one that begins with "<" is written as it stands. */
interface Text<T> {
  readonly intro: T
  readonly text: readonly T[]
}

/** In all languages, or in Portuguese alone. */
export type Told = Text<Titles> | Text<string>

/** A flash is one sentence. */
export type Story = Told & {
  readonly id: string
  readonly on: Date
  readonly title: Titles
  readonly picture: string
  readonly isFlash: boolean
  readonly isMostRead?: boolean
  readonly matchId?: string
}

const onlyInPortuguese: Titles = [
  '',
  '<p><small>This article is only available in Portuguese.</small></p>',
  '<p><small>Este artículo solo está disponible en portugués.</small></p>',
]

/** Whoever reads another language is told first if there is only Portuguese, and a screen reader then speaks that. */
export function articleIn({ intro, text }: Told, language: string): { readonly Intro: string; readonly Body: string } {
  const note = typeof intro === 'string' ? inLanguage(onlyInPortuguese, language) : ''
  const write = (paragraphs: readonly (Titles | string)[]) => {
    const written = paragraphs
      .map(paragraph => inLanguage(paragraph, language))
      .map(paragraph => (paragraph.startsWith('<') ? paragraph : `<p>${paragraph}</p>`))
      .join('\n')
    return note && written ? `<div lang="pt">${written}</div>` : written
  }
  return { Intro: note + write([intro]), Body: write(text) }
}
