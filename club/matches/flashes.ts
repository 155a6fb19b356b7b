/** One sentence each time something happens in a match: in the news, and on the phones that want to know. */
import type { Titles } from '../common/in_language'
import { pictureFor, scenes } from '../common/pictures'
import { publish } from '../content/news'
import { notify } from '../profile/push'
import type { Match } from './season'

let flashes = 0

/** `topic` is what phones choose; the title goes on with the teams and the score. */
export function flash({ id, tournament, roundName, home, away, score }: Match, topic: string, begins: Titles): void {
  const standing = `${home.shortName} ${score?.join('\u2060–\u2060') ?? '–'} ${away.shortName}`
  const [portuguese, english, spanish] = begins
  const title: Titles = [`${portuguese} ${standing}`, `${english} ${standing}`, `${spanish} ${standing}`]
  flashes++
  const on = new Date(Math.floor(Date.now() / 1000) * 1000)
  publish({
    id: `ao-vivo-${flashes}`,
    matchId: id,
    on,
    title,
    intro: [
      `${tournament.name[0]}, ${roundName[0]}.`,
      `${tournament.name[1]}, ${roundName[1]}.`,
      `${tournament.name[2]}, ${roundName[2]}.`,
    ],
    text: [],
    picture: pictureFor(scenes.match, on),
    isFlash: true,
  })
  notify(topic, { title: 'Quelmar', body: title, launchURL: `/QMR/GameDetails?ExternalGameId=${id}` })
}
