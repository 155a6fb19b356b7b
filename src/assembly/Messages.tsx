import './Messages.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { Homescreen } from '../common/routes'
import { giveFocus } from '../runtime/focus'
import { back } from '../runtime/router'
import { Layout } from '../widgets/frame/Layout'
import { FullLine } from '../widgets/texts/FullLine'
import { Card_Header } from './Wizzard'

export interface MessagesProps {
  /** A word or two, as wide as the screen. */
  readonly Msg: string
  readonly Description: string
  /** One quiet `Button`, where something can still be done. */
  readonly children?: ComponentChildren
}

/** What there is to say when there is nothing to do, or to do any more. It takes the focus, and so is read out. */
export function Messages({ Msg, Description, children }: MessagesProps) {
  const message = useRef<HTMLElement>(null)
  useLayoutEffect(() => giveFocus(message.current), [Description])
  return (
    <Layout heading={<Card_Header />} onBack={() => back(Homescreen)}>
      <section ref={message} class="messages" aria-label={`${Msg}. ${Description}`}>
        <FullLine>{Msg}</FullLine>
        <p>{Description}</p>
        {children}
      </section>
    </Layout>
  )
}
