import { signal } from '@preact/signals'

/** How many lines the member's basket has; nothing while that is not known. Every screen shows it. */
export const basketCount = signal<number | undefined>(undefined)
