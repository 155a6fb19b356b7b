import './PageWindow.css'
import back from '@tabler/icons/outline/chevron-left.svg?raw'
import forward from '@tabler/icons/outline/chevron-right.svg?raw'
import reload from '@tabler/icons/outline/refresh.svg?raw'
import { useState } from 'preact/hooks'
import { useModal } from '../runtime/modal'
import { t } from '../runtime/texts'
import { Page, type Step } from './Page'

/** On the red bar the crest shows without its shield. */
const crest = `<svg viewBox="9 9 47 51" height="38"><circle cx="29" cy="29" r="15" fill="none" stroke="#fff"
  stroke-width="10"/><path fill="#ddd01c" d="M29 29l27 13-10 16z"/></svg>`

interface Way {
  /** The addresses that the person has come by. */
  readonly steps: readonly string[]
  readonly at: number
  /** Grows with each page that is shown. */
  readonly visit: number
  /** What the page before has led on by. Whoever returns or reloads sees the page, and sends nothing again. */
  readonly taken: Step | null
}

export interface BrowserEvents {
  /** A page begins to load; where that can't be known before, it is told when the page has come. */
  readonly onLoadStart?: (address: string) => void
  readonly onLoadStop?: (address: string) => void
  /** The person closed the window. */
  readonly onClose?: () => void
  readonly onError?: (message: string) => void
}

interface PageWindowProps extends BrowserEvents {
  readonly address: string
  readonly onClose: () => void
}

const Button = ({ label, drawing, onTap }: { label: string; drawing: string; onTap: () => void }) => (
  <button type="button" aria-label={label} onClick={onTap} dangerouslySetInnerHTML={{ __html: drawing }} />
)

/** A window for pages of the app's own site, whose way through the site the app can follow. */
export function PageWindow({ address, onLoadStart, onLoadStop, onError, onClose }: PageWindowProps) {
  const modal = useModal(onClose)
  const [{ steps, at, visit, taken }, setWay] = useState<Way>({ steps: [address], at: 0, visit: 0, taken: null })
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')

  const show = (index: number) =>
    setWay(way => (way.steps[index] ? { ...way, at: index, visit: way.visit + 1, taken: null } : way))

  function goOn(step: Step): void {
    const { address } = step
    const { origin, protocol } = new URL(address)
    if (origin === location.origin) {
      // From each page one step leads on, however often it is tapped.
      setWay(way =>
        way.visit === visit
          ? { steps: [...way.steps.slice(0, way.at + 1), address], at: way.at + 1, visit: visit + 1, taken: step }
          : way,
      )
    } else {
      onLoadStart?.(address)
      if (protocol.startsWith('http')) window.open(address, '_blank', 'noopener')
    }
  }

  function arrive(reached: string): void {
    setWay(way => ({ ...way, steps: way.steps.with(way.at, reached) }))
    setState('shown')
    onLoadStop?.(reached)
  }

  function fail(message: string): void {
    setState('failed')
    onError?.(message)
  }

  return (
    <dialog {...modal} class="page-window" aria-label={t('BROWSER-1-1', 'Página na Internet')}>
      <div class="page-window-bar">
        <Button label={t('BROWSER-1-2', 'Página anterior')} drawing={back} onTap={() => show(at - 1)} />
        <Button label={t('BROWSER-1-3', 'Página seguinte')} drawing={forward} onTap={() => show(at + 1)} />
        <Button label={t('BROWSER-1-4', 'Recarregar a página')} drawing={reload} onTap={() => show(at)} />
        <Button label={t('BROWSER-1-5', 'Fechar e voltar à aplicação')} drawing={crest} onTap={onClose} />
      </div>
      {state !== 'shown' && (
        <p key={state} class={`page-window-state ${state}`} role="status">
          {state === 'loading'
            ? t('BROWSER-1-6', 'A carregar…')
            : t('BROWSER-1-7', 'A página não respondeu. Tenta recarregá-la.')}
        </p>
      )}
      <Page
        key={visit}
        address={steps[at] ?? address}
        form={taken?.form}
        hasFocus={taken !== null}
        onFail={fail}
        onStart={next => {
          setState('loading')
          onLoadStart?.(next)
        }}
        onStop={arrive}
        onStep={goOn}
      />
    </dialog>
  )
}
