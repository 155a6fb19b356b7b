import type { Locator, Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { loseSignalAfter, signIn, tap } from './hands'

const app = await startApp()

interface Request {
  readonly member: string
  readonly path: string
  /** What the phone asks of the club. */
  readonly action: string
  prepare?(page: Page): Promise<unknown>
  ask(page: Page): Promise<unknown>
  /** What a person reads as long as nobody knows what became of it. */
  readonly doubt?: string
}

interface Errand extends Request {
  /** What the screen shows once the phone knows that the club has done it. */
  shown(page: Page): Locator
}

const product = (name: string) => `/QMR/StoreDetails?LocalStoreProductId=${name}`
const basketButton = (page: Page) => page.getByRole('navigation').getByRole('button', { name: /^Carrinho/ })

/** Says what one thinks of a product. */
const comment = (on: string, text: string): Request => ({
  member: 'rita',
  path: product(on),
  action: 'ApiV_versionCommentByTopic_Post',
  async prepare(page) {
    await tap(page, 'Dá-nos a tua opinião')
    await page.getByLabel('Comentário', { exact: true }).fill(text)
  },
  ask: page => tap(page, 'Publicar'),
})

const errands: readonly Errand[] = [
  {
    member: 'ines',
    path: '/QMR/Favorites',
    action: 'ApiV_versionUsersMeFavoritesPost',
    ask: page => tap(page, 'Nelo Carriça'),
    shown: page => page.getByRole('button', { name: 'Nelo Carriça', pressed: true }),
  },
  {
    member: 'ines',
    path: '/QMR/Newsletters',
    action: 'ApiV_versionUsersMeNewslettersPost',
    ask: page => page.getByRole('switch', { name: 'Formação' }).tap(),
    shown: page => page.getByRole('switch', { name: 'Formação', checked: true }),
  },
  {
    member: 'ines',
    path: '/QMR/Wallet',
    action: 'ApiV_VantixShare',
    async prepare(page) {
      for (const name of ['Vantix', 'Partilhar', 'Nº de Sócio']) await tap(page, name)
      await page.getByLabel('número de sócio').fill('20917')
    },
    ask: page => tap(page, 'Partilhar lugar'),
    shown: page => page.getByRole('heading', { name: 'VANTIX PARTILHADO COM SÓCIO NÚMERO 20917' }),
  },
  {
    member: 'tomas',
    path: product('caneca'),
    action: 'ApiV_versionCommerceBasketAddPost',
    ask: page => tap(page, 'Adicionar ao carrinho'),
    shown: page => basketButton(page).getByText('1', { exact: true }),
  },
  {
    member: 'tomas',
    path: '/QMR/PersonalData',
    action: 'ApiV_versionUsersMePut',
    async prepare(page) {
      await page.getByRole('tab', { name: 'Perfil' }).tap()
      await page.getByLabel('Morada').fill('Rua da Lota, 7')
    },
    ask: page => tap(page, 'Guardar'),
    shown: page => page.getByText('Dados guardados.'),
  },
  {
    member: 'rita',
    path: product('cachecol-farol'),
    action: 'ApiV_versionCommerceBasketChangePost',
    async prepare(page) {
      await tap(page, 'Adicionar ao carrinho')
      await page.getByText('Adicionado ao carrinho.').waitFor()
      await basketButton(page).tap()
    },
    ask: page => tap(page, 'Mais: Cachecol Farol'),
    doubt: 'O clube não respondeu.',
    shown: page => page.locator('output', { hasText: '2' }),
  },
  {
    ...comment('bola-oficial', 'Salta bem.'),
    shown: page => page.getByRole('article').filter({ hasText: 'Rita Moledo' }).getByText('Salta bem.'),
  },
  {
    member: 'vasco',
    path: '/QMR/PersonalData',
    action: 'ApiV_versionUsersMeChangepasswordPost',
    async prepare(page) {
      await page.getByRole('tab', { name: 'Palavra-passe' }).tap()
      await page.getByLabel('Palavra-passe atual').fill('Farol-1912')
      await page.getByLabel('Palavra-passe nova', { exact: true }).fill('Maresia-7')
      await page.getByLabel('Repete a palavra-passe nova').fill('Maresia-7')
    },
    ask: page => tap(page, 'Mudar palavra-passe'),
    shown: page => page.getByText('Palavra-passe alterada.'),
  },
]

/** Answers the page on which a person reads that nobody knows what became of it. */
async function askInVain({
  member,
  path,
  action,
  prepare,
  ask,
  doubt = 'Não sabemos se chegou',
}: Request): Promise<Page> {
  const phone = await app.newPhone()
  const regainSignal = await loseSignalAfter(action, phone)
  const page = await app.open('/QMR/Login', phone)
  await signIn(page, member)
  await page.waitForURL('**/QMR/Homescreen')
  await page.goto(path)
  await prepare?.(page)
  // It stands there for a few seconds only.
  await Promise.all([page.getByText(doubt).first().waitFor(), ask(page)])
  await regainSignal()
  return page
}

it('shows what the club has soon after a weak signal, whatever was asked for in it', async () => {
  // All phones at once would keep each other waiting on a busy machine.
  for (const some of [errands.slice(0, 4), errands.slice(4)]) {
    await Promise.all(
      some.map(async errand => {
        const page = await askInVain(errand)
        await errand.shown(page).waitFor()
      }),
    )
  }
})

interface Undone extends Request {
  /** What the person does who finds at the club what they have asked for. */
  undo(page: Page): Promise<unknown>
}

const undone: readonly Undone[] = [
  {
    // With things in the basket already, "Comprar" may first make sure of them, and want a second tap.
    member: 'ines',
    path: product('caneca'),
    action: 'ApiV_versionCommerceBasketAddPost',
    ask: page => tap(page, 'Adicionar ao carrinho'),
    async undo(page) {
      await basketButton(page).tap()
      await tap(page, 'Comprar')
      const site = page.frameLocator('iframe')
      await site.getByRole('button', { name: 'Pagar' }).click()
      await site.getByText('Recebemos a encomenda').waitFor()
    },
  },
  {
    ...comment('bola-de-treino', 'Pesa pouco.'),
    async undo(page) {
      await tap(page, 'Fechar')
      await tap(page, 'Loja')
      await page.waitForURL('**/QMR/StoreList')
      await page.goBack()
      const own = page.getByRole('article').filter({ hasText: 'Pesa pouco.' })
      await own.getByRole('button', { name: 'Mais opções' }).tap()
      await own.getByRole('button', { name: 'Apagar' }).tap()
      await own.waitFor({ state: 'detached' })
    },
  },
]

it('never says that something has not arrived which the person has paid for or undone since', async () => {
  await Promise.all(
    undone.map(async request => {
      const page = await askInVain(request)
      const isDenied = page
        .getByText('Não chegou')
        .first()
        .waitFor({ timeout: 12_000 })
        .then(
          () => true,
          () => false,
        )
      await request.undo(page)
      expect(await isDenied).toBe(false)
    }),
  )
})
