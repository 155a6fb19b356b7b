import { expect, it } from 'vitest'
import { startApp } from './app'
import { tap } from './hands'
import { openWallet, restart } from './wallet_phone'

const app = await startApp()

it('the back key goes back one step at a time', async () => {
  const page = await openWallet(app, 'ines')
  // The pass is still open after a look at the rules.
  for (const button of ['Vantix', 'Regras', 'Voltar']) await tap(page, button)
  for (const button of ['Partilhar', 'Telemóvel', 'Outro número']) await tap(page, button)
  for (const heading of ['Com que contacto?', 'Seleciona a forma', 'Vantix', 'Carteira']) {
    await page.goBack()
    await page.getByRole('heading', { name: heading }).waitFor()
  }
})

it('lends a seat to a contact of the phone, who is then among the recent ones', async () => {
  const phone = await app.newPhone()
  await phone.addInitScript(() => {
    const picked = [
      { name: ['Ana 100%'], tel: ['911 111 111'] },
      { name: ['Bruno'], tel: ['922 222 222'] },
      { name: ['Tomás'], tel: ['+351 930 000 027'] },
    ]
    Object.defineProperty(navigator, 'contacts', { value: { select: async () => picked } })
  })
  const ines = await openWallet(app, 'ines', phone)
  await tap(ines, 'Vantix')
  await tap(ines, 'Partilhar')
  await tap(ines, 'Telemóvel')
  await tap(ines, 'Ver contactos do telemóvel')
  const shown = ines.getByRole('dialog').getByRole('listitem')
  await expect.poll(() => shown.count()).toBe(3)
  await ines.getByLabel('Procurar').fill('ana 100')
  await expect.poll(() => shown.allInnerTexts()).toEqual([expect.stringContaining('Ana 100%')])
  await ines.getByLabel('Procurar').fill('tomas')
  await ines.getByText('930000027, usa a aplicação').waitFor()
  await tap(ines, 'Tomás')
  await ines.getByRole('heading', { name: 'Partilhar com Tomás?' }).waitFor()
  await tap(ines, 'Partilhar lugar')
  await ines.getByRole('heading', { name: 'VANTIX PARTILHADO COM O Tomás' }).waitFor()
  await ines.goBack()
  await ines.getByRole('dialog').waitFor({ state: 'hidden' })
  await ines.getByText('Com Tomás').waitFor()

  const tomas = await openWallet(app, 'tomas')
  await restart(tomas)
  await tap(tomas, 'Vantix')
  await tap(tomas, 'Seguinte')
  await tomas.getByText('VANTIX EMPRESTADO').waitFor()

  await tap(ines, 'Recuperar')
  await tap(ines, 'Partilhar')
  await tap(ines, 'Telemóvel')
  await ines.getByRole('heading', { name: 'Partilhas recentes' }).waitFor()
})
