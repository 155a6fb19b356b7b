import { expect } from 'vitest'
import { inWebKit } from './webkit'

inWebKit(
  'a link leads to its screen on a first visit, although each file is lost once on the way',
  async phone => {
    await phone.open('/QMR/StoreCart')
    await phone.see('Entra na tua conta')
    await expect.poll(() => phone.run('return getComputedStyle(document.body).fontFamily')).toContain('Archivo')
  },
  { isSignalWeak: true },
)
