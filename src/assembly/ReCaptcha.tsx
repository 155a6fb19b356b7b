import './ReCaptcha.css'
import { useEffect, useId, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { CheckOnline, isOnline } from '../common/connectivity'
import { useSync } from '../common/use_sync'
import { log } from '../runtime/errors'
import { giveFocus } from '../runtime/focus'
import { t } from '../runtime/texts'
import { NotLoaded } from '../widgets/lists/NotLoaded'
import { Icon } from '../widgets/pictures/Icon'
import { RecaptchaKey } from './actions'

/** What the service's script puts into the page. */
interface HumanCheck {
  render(container: HTMLElement, options: { readonly sitekey: string; readonly callback: string }): number
  getResponse(widget: number): string
  reset(widget: number): void
}

/** The page's global names: the service finds the callbacks there. */
const page = globalThis as unknown as Record<string, (() => void) | undefined> & { readonly grecaptcha?: HumanCheck }

/** Loads the service's script, once for each place in the page, and anew if it did not come; answers whether it has. */
async function LoadReCaptcha_JS(id: string, onload: string): Promise<boolean> {
  if (document.querySelector(`script[data-unique-sc="${id}"]`)) return true
  const script = document.createElement('script')
  script.dataset.uniqueSc = id
  script.src = `/recaptcha/api.js?onload=${onload}&render=explicit`
  document.head.append(script)
  const isHere = await new Promise<boolean>(resolve => {
    // On its way, a page to sign in to a network may have taken its place.
    script.onload = () => resolve(page.grecaptcha !== undefined)
    script.onerror = () => resolve(false)
  })
  if (isHere) return true
  script.remove()
  log('ReCaptcha.LoadReCaptcha_JS', new Error('The script did not come'))
  return false
}

interface ReCaptchaProps {
  readonly ShowCaptcha: boolean
  /** Told the service's answer, which the club's server has checked; it is empty after a failure. */
  readonly onVerificationFinish: (answer: string) => void
}

/** The service's box that asks whether this is a person. */
export function ReCaptcha({ ShowCaptcha, onVerificationFinish }: ReCaptchaProps) {
  const id = useId()
  const name = id.replaceAll('-', '')
  const container = useRef<HTMLDivElement>(null)
  const passed = useRef<HTMLParagraphElement>(null)
  const wasAsked = useRef(false)
  wasAsked.current ||= ShowCaptcha
  const WidgetId = useRef<number | undefined>(undefined)
  const [SiteKey, setSiteKey] = useState('')
  const refresh = useSync(async () => {
    const [key, isHere] = await Promise.all([RecaptchaKey({}), LoadReCaptcha_JS(id, `onloadReCaptchaCallback${name}`)])
    if (key.IsAnswered) setSiteKey(key.SiteKey)
    return key.IsAnswered && isHere
  })
  const isMissing = refresh.hasFailed && isOnline.value

  useEffect(() => {
    const callback = `onSuccessReCaptchaCallback${name}`
    const RecaptchaReset = () => {
      if (WidgetId.current !== undefined) page.grecaptcha?.reset(WidgetId.current)
    }
    const ReCaptchaRender = () => {
      if (!ShowCaptcha) return RecaptchaReset()
      if (WidgetId.current !== undefined || !container.current || !page.grecaptcha?.render || !SiteKey) return
      WidgetId.current = page.grecaptcha.render(container.current, { sitekey: SiteKey, callback })
    }
    page[`onloadReCaptchaCallback${name}`] = ReCaptchaRender
    page[callback] = () => {
      const answer = page.grecaptcha?.getResponse(WidgetId.current ?? 0)
      onVerificationFinish((CheckOnline() && answer) || '')
      RecaptchaReset()
    }
    ReCaptchaRender()
  }, [ShowCaptcha, SiteKey])

  useLayoutEffect(() => {
    // The box takes the focus along as it goes. Who has gone on to a field meanwhile stays there.
    const focused = document.activeElement
    const isLost = focused === document.body || container.current?.contains(focused)
    if (passed.current && isLost) giveFocus(passed.current)
  }, [ShowCaptcha])

  return (
    <>
      {isMissing && ShowCaptcha && <NotLoaded onAgain={refresh.again} />}
      <div ref={container} class="re-captcha" hidden={isMissing || !ShowCaptcha} />
      {wasAsked.current && !ShowCaptcha && (
        <p ref={passed} class="re-captcha-passed">
          <Icon name="check" />
          {t('ASSEMBLY-3-8', 'Verificação feita')}
        </p>
      )}
    </>
  )
}
