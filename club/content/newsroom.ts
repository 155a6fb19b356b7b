/** The newsroom's page, "/redacao": whoever opens it can publish a piece of news, and have tonight's match played. */

import { pictureFor, scenes } from '../common/pictures'
import { matchDesk } from '../matches/desk'
import { notify } from '../profile/push'
import { topicsIn } from '../profile/topics'
import { page, webPage } from '../server/pages'
import { publish } from './news'

const suggestions = [
  'Treino aberto na quinta-feira, às 10h',
  'Tomé Varela chamado à seleção',
  'Porta 4 fecha para obras até sábado',
  'Nevoeiro atrasa a chegada da equipa',
  'Matilde Ramires renova por duas épocas',
]

let published = 0

const form = (notice: string) => `<!doctype html>
<html lang="pt"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Redação do Quelmar</title>
<style>
body { max-width: 480px; margin: 40px auto; padding: 0 20px; font: 1rem/1.5 system-ui, sans-serif }
input, select, button { box-sizing: border-box; width: 100%; padding: 14px; border: 1px solid #767676; border-radius: 12px; font: inherit }
button { margin-top: 12px; background: #161616; color: #fff }
</style>
<h1>Redação do Quelmar</h1>
<p>${notice}</p>
<form method="post"><label>Título <input name="title" required value="${suggestions[published % suggestions.length]}"></label>
<label>Avisar os telemóveis que querem saber de <select name="topic"><option value="">– ninguém –</option>
${topicsIn('pt-PT')
  .Tags.map(({ Tag, Name }) => `<option value="${Tag}">${Name}</option>`)
  .join('')}</select></label>
<button>Publicar agora</button></form>${matchDesk()}`

page('/redacao', async request => {
  let notice = 'O que publicares aqui aparece na aplicação ao puxar o ecrã para baixo.'
  if (request.method === 'POST') {
    const sent = await request.formData()
    const title = String(sent.get('title'))
    const id = `redacao-${++published}`
    const on = new Date(Math.floor(Date.now() / 1000) * 1000)
    publish({
      id,
      on,
      title: [title, title, title],
      intro: title,
      text: ['Mais pormenores ao longo do dia.'],
      picture: pictureFor(scenes.press, on),
      isFlash: false,
    })
    const reached = await notify(String(sent.get('topic')), {
      title: 'Quelmar',
      body: title,
      launchURL: `/QMR/NewsDetails?NewsId=${id}`,
    })
    notice = `Publicado. Puxa o ecrã da aplicação para baixo. Telemóveis avisados: ${reached}.`
  }
  return webPage(form(notice))
})
