/** The keyboard on the screen. */
import { plugin } from './bridge'
import { device } from './device'

export const keyboard = plugin('keyboard', {
  /**
   * Keeps the field that is being filled in above the keyboard, until the answered function is called. Apple's lies
   * over the page; the others make room for themselves.
   */
  keepFieldInView(): () => void {
    const view = globalThis.visualViewport
    if (!view || device.system() !== 'iOS') return () => {}
    let entered: Element | null = null
    const enter = ({ target }: FocusEvent) => {
      entered = target instanceof Element ? target : null
    }
    const show = () => {
      const bar = document.querySelector('.bottom-bar')?.clientHeight ?? 0
      if (entered && entered.getBoundingClientRect().bottom > view.height - bar) {
        entered.scrollIntoView({ behavior: 'smooth', block: 'center' })
      }
      entered = null
    }
    document.addEventListener('focusin', enter)
    view.addEventListener('resize', show)
    return () => {
      document.removeEventListener('focusin', enter)
      view.removeEventListener('resize', show)
    }
  },
})
