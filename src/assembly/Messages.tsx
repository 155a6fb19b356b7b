import './Messages.css'
import type { ComponentChildren } from 'preact'
import { Homescreen } from '../common/routes'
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

/** What there is to say when there is nothing to do, or to do any more. */
export const Messages = ({ Msg, Description, children }: MessagesProps) => (
  <Layout heading={<Card_Header />} onBack={() => back(Homescreen)}>
    <div class="messages" role="status">
      <FullLine>{Msg}</FullLine>
      <p>{Description}</p>
      {children}
    </div>
  </Layout>
)
