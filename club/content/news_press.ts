/** What newspapers of the region write about the club, their pages, and the way to their pictures. */
import { PRESSRELEASE_NEW, type PRESSRELEASE_NEWRec } from '../../src/core_service/tables'
import { blank } from '../../src/runtime/record'
import { pictureFor, scenes } from '../common/pictures'
import { page, pageAt, webPage } from '../server/pages'
import { choose, type Game, games, nameOf } from './news_matches'

const papers = ['Diário da Foz', 'A Bancada', 'Costa Desportiva'] as const

function headline({ ours, theirs, opponent, goals, number }: Game): string {
  const [scorer = ''] = goals[0] ?? []
  if (ours > theirs) {
    return choose(
      [
        `${scorer} volta a acender o farol`,
        `Quelmar passa pelo ${opponent} sem pedir licença`,
        `Quem trava este Quelmar?`,
      ],
      number,
    )
  }
  if (ours === theirs)
    return choose([`${opponent} trava o Quelmar`, `Ponto a ponto, o Quelmar continua a somar`], number)
  return choose([`${opponent} apaga o farol por uma noite`, `O que falhou ao Quelmar?`], number)
}

/** The newspapers still send their pictures over an open line. */
const pictureHost = 'http://fotos.imprensa.example'

export const pressItems: readonly PRESSRELEASE_NEWRec[] = games.map(game => {
  const LastUpdatedOn = new Date(game.kickOff.getTime() + 11 * 3_600_000 + 7 * 60_000)
  return blank(PRESSRELEASE_NEW, {
    Id: `imprensa-${game.id}`,
    Title: headline(game),
    ShortTitle: headline(game),
    LastUpdatedOn,
    SourceName: choose(papers, game.number),
    SourceType: 'News',
    ItemType: 'ExternalNews',
    Path: `/imprensa/${game.id}`,
    MediaURL: pictureHost + pictureFor(scenes.match, LastUpdatedOn),
    GameId: game.matchId,
  })
})

const pageText = (item: PRESSRELEASE_NEWRec, game: Game) => `<!doctype html>
<html lang="pt"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${item.SourceName}</title>
<style>body { margin: 24px 20px; font: 1.125rem/1.6 Georgia, serif } img { width: 100% } h1 { line-height: 1.2 }</style>
<p><i>${item.SourceName}</i></p><h1>${item.Title}</h1>
<img src="${item.MediaURL.replace(pictureHost, '')}" alt="">
<p>${nameOf(game)} deu que falar. Leia a análise completa na edição em papel, hoje nas bancas.</p>`

page('/imprensa/', request => {
  const id = decodeURIComponent(new URL(request.url).pathname).replace('/imprensa/', '')
  const game = games.find(game => game.id === id)
  const item = pressItems.find(item => item.Id === `imprensa-${id}`)
  if (!game || !item) return new Response(null, { status: 404 })
  return webPage(pageText(item, game))
})

/** Fetches pictures for the app: from known hosts only, and from the club's own site, whose texts name no host. */
page('/Proxy/Homescreen.aspx', request => {
  const [, address = ''] = request.url.split('?URL=')
  const path = address.includes(':') ? address.replace(`${pictureHost}/`, '/') : `/${address}`
  const picture = path.startsWith('/') && pageAt(path)
  return picture ? picture(new Request(new URL(path, pictureHost))) : new Response(null, { status: 404 })
})
