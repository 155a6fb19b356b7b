/**
 * Lists that go on for as long as a person scrolls. The club is asked for one page after the other from the
 * top, so that an absence leaves no gap.
 */
import { signal } from '@preact/signals'
import { allRead } from '../core_service/live'
import { nullDate } from '../runtime/dates'
import { guarded } from '../runtime/errors'
import { CheckOnline } from './connectivity'

/** How many rows show at first, and how many more at each end of the list; a page from the club is as long. */
export const MaxRecords = 20
export const IncrementRecords = 40

/** What came of asking for a page: there was something on it, there was nothing, or the club did not answer. */
export type Answer = 'more' | 'over' | 'failed'

/** Brings a page, counted from 0, to the device. */
export type AskPage = (page: number) => Promise<Answer>

export function endless(askPage: AskPage, length = MaxRecords) {
  const limit = signal(length)
  const state = signal<Answer | 'asking'>('asking')
  /** The last page that has come since the list was begun. */
  let pag = -1
  let running: Promise<void> | undefined

  const tryPage = (page: number) => guarded<Answer>('Endless.tryPage', 'failed', () => askPage(page))

  /** Asks until the list is reached into as far as this. */
  async function askPages(length: number): Promise<void> {
    let answer: Answer = CheckOnline() ? 'more' : 'failed'
    if (answer === 'more') state.value = 'asking'
    while (answer === 'more' && (pag + 1) * IncrementRecords < length) {
      answer = await tryPage(pag + 1)
      // One more try; after that the person has to come to the end again.
      if (answer === 'failed') answer = await tryPage(pag + 1)
      if (answer === 'more') pag++
    }
    // Until its rows show, the end of the list seems nearer than it is.
    await allRead()
    state.value = answer
  }

  /** Asks for the pages that the list reaches into and that have not come yet. */
  function ask(length = limit.value): Promise<void> {
    running ??= askPages(length).finally(() => {
      running = undefined
    })
    return running
  }

  return {
    limit,
    state,
    ask: () => ask(),
    /** The person has come to the end of what shows. */
    more(): void {
      limit.value += IncrementRecords
      if (state.value !== 'over') ask()
    },
    /** Looks for what is new on the first page alone: the person was here a moment ago. */
    glance: () => ask(1),
    /** Looks for what is new, from the first page on. */
    async again(): Promise<void> {
      await running
      pag = -1
      await ask()
    },
  }
}

interface Outcome {
  readonly IsSucess: boolean
  readonly NoDiff: boolean
}

interface Dated {
  readonly LastUpdatedOn: Date
}

/**
 * Asks for the pages of a list by date: each begins where the one before it ended.
 *
 *   pagesByDate(OlderThan => LocalSync_Media({ OlderThan, MaxCount: 40 }), ({ Media }) => Media)
 */
export function pagesByDate<T extends Outcome>(
  load: (OlderThan: Date) => Promise<T>,
  rowsOf: (answer: T) => readonly Dated[],
): AskPage {
  let OlderThan = nullDate
  return async page => {
    const answer = await load(page === 0 ? nullDate : OlderThan)
    if (!answer.IsSucess && !answer.NoDiff) return 'failed'
    const times = rowsOf(answer).map(({ LastUpdatedOn }) => LastUpdatedOn.getTime())
    if (times.length === 0) return 'over'
    OlderThan = new Date(Math.min(...times))
    return 'more'
  }
}
