/**
 * Plays the provider of sports data: the scripts of its two generations of widgets, which the app's page loads, and
 * what they draw.
 */
import { STATE } from '../../../src/core_service/tables/lists'
import { GetOutsideServices } from '../../../src/matches/sports_endpoints'
import { answer } from '../../server/answers'
import { page, webPage } from '../../server/pages'
import { addressOf } from '../../server/security'
import { matches } from '../season'
import { drawings } from './drawings'
import style from './widgets.css?raw'

/** Only this one is answered, as the real provider would. */
const playedKey = '5ea0f00710000000000000000000c1ab'
const drawn = '/sports-data/'

answer(GetOutsideServices, (_, { origin }) => ({
  WidgetsV1: addressOf('MATCH_WIDGETS_V1'),
  WidgetsV2: addressOf('MATCH_WIDGETS_V2'),
  WidgetsKey: process.env.MATCH_WIDGETS_KEY || playedKey,
  Placard: process.env.PLACARD || `${origin}/placard/`,
  PlacardZone: process.env.PLACARD_ZONE || '1912',
  PlacardPage: process.env.PLACARD_PAGE || '7',
}))

/** Runs in the app's page, where nothing of this file is known. */
function defineWidgets(drawn: string, generation: 'v1' | 'v2'): void {
  const { src, dataset } = document.currentScript as HTMLScriptElement
  const language = dataset.srLanguage ?? /quelmar\/(\w+)\//.exec(src)?.[1] ?? ''
  const style = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: `${drawn}widgets.css` })
  document.head.append(style)
  const shown = new WeakMap<Element, string>()
  const put = (container: string, html: string) => {
    const place = document.querySelector(container)
    // What is drawn already stays, and with it what the person has chosen in it.
    if (!place || shown.get(place) === html) return
    shown.set(place, html)
    place.innerHTML = html
  }
  /** What was asked for last, by its place. */
  const asked = new Map<string, object>()
  const draw = async (container: string, name: string, options: object) => {
    asked.set(container, options)
    const about = new URLSearchParams({ ...options, language })
    const drawAgainIn = (seconds: number) =>
      setTimeout(() => asked.get(container) === options && draw(container, name, options), seconds * 1000)
    try {
      const answer = await fetch(`${drawn}${name}?${about}`)
      const html = await answer.text()
      if (!answer.ok || asked.get(container) !== options) return
      put(container, html)
      const seconds = Number(answer.headers.get('X-Again-In'))
      if (seconds > 0) drawAgainIn(seconds)
    } catch {
      // Without a signal the last drawing stays.
      drawAgainIn(10)
    }
  }
  const remove = (container: string) => {
    asked.delete(container)
    put(container, '')
  }
  const containers = new Map<string, string>()
  if (generation === 'v1') {
    window.SRLive = {
      addWidget(name, options) {
        const { container } = options as { container: string }
        containers.set(name, container)
        draw(container, name, options)
      },
      removeWidget: name => remove(containers.get(name) ?? 'none'),
    }
  } else {
    window.SIR = (what, container, name, options = {}) => {
      if (what === 'addWidget') draw(container, name, options)
      else remove(container)
    }
  }
}

const script = (generation: 'v1' | 'v2') => () =>
  new Response(`(${defineWidgets})('${drawn}', '${generation}')`, { headers: { 'Content-Type': 'text/javascript' } })

page('/ls/widgets/', script('v1'))
page(`/${playedKey}/widgetloader`, script('v2'))

page(drawn, request => {
  const { pathname, searchParams } = new URL(request.url)
  const name = pathname.slice(drawn.length)
  if (name === 'widgets.css') return new Response(style, { headers: { 'Content-Type': 'text/css' } })
  const draw = Object.hasOwn(drawings, name) ? drawings[name] : undefined
  const html = draw?.({ ...Object.fromEntries(searchParams), language: searchParams.get('language') ?? '' })
  if (html === undefined) return new Response(null, { status: 404 })
  const isPlayed = matches.some(
    ({ id, state }) => id === `sr:match:${searchParams.get('matchId')}` && state === STATE.live,
  )
  return webPage(html, { 'Cache-Control': 'no-store', ...(isPlayed && { 'X-Again-In': '20' }) })
})
