import { signal } from '@preact/signals'

interface InnerView {
  readonly title: string
  readonly onBack: () => void
}

/** What has taken the place of the open entry. The screen's header names it and leads back from it. */
export const innerView = signal<InnerView | undefined>(undefined)
