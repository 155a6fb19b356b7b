/**
 * Changes at the club. Each ends as done, refused or unknown: an answer can be lost on its way back, after the club has
 * done what it was asked for. Then the app looks at the club and tells what is true. As long as it can't look, it says
 * so, looks again by itself, and always before anything else goes out. So changes that undo each other are one `clubChange`:
 * what was undone meanwhile could not be found any more.
 *
 *   const postComment = clubChange<Draft>('Comments.Post', {
 *     send: async draft => (await callAsMember('PostComment', CommentPost, draft)).ErrorMsg,
 *     isDone: async draft => (await ownComments(draft.topic)).some(({ text }) => text === draft.text),
 *     nameOf: ({ topic }) => topic,
 *     onDone: draft => forget(draft),
 *   })
 *   const { state, why } = await postComment(draft)
 */
import { effect, signal } from '@preact/signals'
import { guarded, log } from '../runtime/errors'
import { keep, kept } from '../runtime/keep'
import { message, tell } from '../runtime/messages'
import { answers, isOutdated } from '../runtime/server_action'
import { t } from '../runtime/texts'
import { done, type Ending, nobodys, notArrived, refusalIn, refused, tellWhy, unknown, unsettled } from './ending'
import { turns } from './in_turn'
import { holdBack } from './new_version'
import { isInFront } from './present_time'
import { holdsMember, isSignedIn, markMember } from './sign_in'
import { tabStorage } from './tab_storage'
import { whenBack } from './when_back'

export interface Change<W, B> {
  /** Asks the club. Answers why it refuses, or '' when it has done it, and throws what `call` throws. */
  send(wish: W): Promise<string>
  /**
   * For what is added to something: how it stands before, told to `isDone`. Without it a second piece that is wanted
   * can't be told from the first. Such a change is kept as JSON until it has ended: phones load a page anew by themselves,
   * and the next one looks before it sends.
   */
  before?(wish: W): B | Promise<B>
  /** Looks at the club whether it was done; throws when the club does not answer. */
  isDone(wish: W, before: B): Promise<boolean>
  /** How often the app looks by itself, where that can cost the member something; without it, until it knows. */
  readonly mostLooks?: number
  /** Whoever asks tells how it ended after all, in words of their own: a message would lie over them. */
  readonly isToldByAsker?: boolean
  /** Its name, for a person who hears late how it ended: they may have asked for something else since. */
  nameOf(wish: W): string
  /** Runs once it is known to be done, at once or much later: what was typed goes, and the person hears of it. */
  onDone?(wish: W, isLate: boolean): void
}

interface ClubChange<W> {
  (wish: W): Promise<Ending>
  /** For whoever has just heard from the club how things stand. */
  lookAgain(): Promise<unknown>
}

interface Sent<W, B> {
  readonly wish: W
  readonly before: B
}

/** What has left for the club, and nobody knows whether it has arrived. */
interface Doubt<W, B> extends Sent<W, B> {
  readonly later: Promise<Ending>
  settle(ending: Ending): void
  /** The look that is under way. Whoever wants to know meanwhile shares its answer. */
  look?: Promise<Ending>
  /** How often the app has looked by itself. */
  looks: number
  /** The signal came back, and has brought a look before its time. */
  isEarly: boolean
  /** The club is of a newer version: only the next one of the app can look there. */
  isOutdated: boolean
  /** Something else of its name was asked for since, and could not go out. */
  isOvertaken: boolean
}

function doubtAbout<W, B>(wish: W, before: B): Doubt<W, B> {
  let settle = (_: Ending) => {}
  const later = new Promise<Ending>(resolve => {
    settle = resolve
  })
  return { wish, before, later, settle, looks: 0, isEarly: false, isOutdated: false, isOvertaken: false }
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

export function clubChange<W, B = undefined>(
  label: string,
  { send, before, isDone, mostLooks = Number.POSITIVE_INFINITY, isToldByAsker, nameOf, onDone }: Change<W, B>,
): ClubChange<W> {
  const mark = `sent ${label}`
  const noteSent = (sent?: Sent<W, B>) => before && keep(mark, JSON.stringify(sent ?? null), tabStorage)
  const left = before && kept<Sent<W, B>>(mark, tabStorage)
  const doubt = signal(left ? doubtAbout(left.wish, left.before) : undefined)
  let running: { readonly wish: W; readonly ending: Promise<Ending> } | undefined
  const inTurn = turns()
  // What is kept as JSON outlasts a new version.
  holdBack(() => Boolean(running || (doubt.value && !before && !doubt.value.isOutdated)))

  /** Whether a person would take word of one for word of the other. */
  const isAlike = (one: W, other: W) => nameOf(one) === nameOf(other)

  /** `goodNews` is what stands on the page now; the person is to read both. */
  function tellLate(wish: W, isDone: boolean, goodNews = ''): void {
    if (isToldByAsker) return
    // It would seem to be about what was asked for since.
    if (running && !isSame(running.wish, wish) && isAlike(running.wish, wish)) return
    const name = nameOf(wish)
    if (isDone) tell(t('CHANGE-1-6', 'Chegou ao clube: {name}.', { name }), 'success')
    else tell(`${goodNews} ${notArrived(name).why}`.trim(), 'error')
  }

  /** Tells what became of it, unless its member has left meanwhile. `isLate`: a person has read that nobody knew. */
  async function lookOnce(asked: Doubt<W, B>, isLate: boolean): Promise<Ending> {
    const found = await guarded(label, undefined, () => isDone(asked.wish, asked.before))
    if (doubt.value !== asked) return nobodys
    if (found === undefined) {
      asked.isOutdated = isOutdated.value
      return asked.looks < mostLooks ? unknown(asked.later) : unsettled(asked.later)
    }
    doubt.value = undefined
    noteSent()
    const name = nameOf(asked.wish)
    const ending = found ? done : notArrived(isLate ? name : undefined)
    if (found) {
      if (isLate) tellLate(asked.wish, true)
      // `onDone`, and who waits for `later`, may have better words for it.
      onDone?.(asked.wish, isLate)
      if (asked.isOvertaken && !isToldByAsker && !running) {
        tell(t('CHANGE-1-8', 'Só chegou ao clube o que pediste primeiro: {name}.', { name }))
      }
    }
    asked.settle(ending)
    return ending
  }

  function look(asked: Doubt<W, B>, isLate = true): Promise<Ending> {
    asked.look ??= lookOnce(asked, isLate).finally(() => {
      asked.look = undefined
    })
    return asked.look
  }

  /**
   * Looks while the member is there to be told; whoever comes back later hears of it then. Answers false as long as there is
   * something to look for.
   */
  async function lookAgain(): Promise<boolean> {
    const asked = doubt.value
    if (!asked || asked.looks >= mostLooks) return true
    if (!isSignedIn.value || !isInFront.value) return false
    asked.looks++
    const ending = await look(asked)
    // Who has tapped again meanwhile hears what comes of that.
    if (!running) {
      if (ending.state === 'refused') tellLate(asked.wish, false)
      else if (asked.looks >= mostLooks) tellWhy(ending)
    }
    return ending.state !== 'unknown'
  }

  async function change(wish: W, isStillHere: () => boolean): Promise<Ending> {
    const asked = doubt.value
    if (asked) {
      const ending = await look(asked)
      if (!isStillHere()) return nobodys
      if (isSame(asked.wish, wish)) {
        if (ending.state !== 'refused') return ending
      } else if (ending.state === 'unknown') {
        // Nothing but the look has gone out.
        asked.isOvertaken ||= isAlike(asked.wish, wish)
        return notArrived()
      } else if (ending.state === 'refused') {
        tellLate(asked.wish, false)
        const next = await change(wish, isStillHere)
        const now = message.value
        // Good news of this one has taken its place. Alone, the bad news would seem to be about this one.
        if (running?.wish === wish && now?.kind === 'success') tellLate(asked.wish, false, now.text)
        return next
      }
    }
    // A change without `before` has nothing to compare with.
    const known = (await before?.(wish)) as B
    if (!isStillHere()) return nobodys
    noteSent({ wish, before: known })
    try {
      const why = await send(wish)
      // What is noted now is the next member's.
      if (!isStillHere()) return nobodys
      noteSent()
      if (why) return refused(why)
      onDone?.(wish, false)
      return done
    } catch (error) {
      log(label, error)
      if (!isStillHere()) return nobodys
      const refusal = refusalIn(error)
      if (refusal) {
        noteSent()
        return refusal
      }
      const fresh = doubtAbout(wish, known)
      const ending = look(fresh, false)
      // From now on the app looks by itself, and shares this look first.
      doubt.value = fresh
      return ending
    }
  }

  effect(() => {
    if (holdsMember.value) return
    running = undefined
    doubt.value = undefined
    noteSent()
  })

  effect(() => (doubt.value && isSignedIn.value ? whenBack(lookAgain) : undefined))

  answers.subscribe(() => {
    const asked = doubt.value
    if (!asked || asked.look || asked.isEarly) return
    asked.isEarly = true
    lookAgain()
  })

  const ask = (wish: W): Promise<Ending> => {
    // Tapped twice, it is wanted once.
    if (running && isSame(running.wish, wish)) return running.ending
    const isStillHere = markMember()
    const ending = inTurn(() => change(wish, isStillHere)).catch(error => {
      if (isStillHere()) throw error
      return nobodys
    })
    const asked = { wish, ending }
    running = asked
    const leave = () => {
      if (running === asked) running = undefined
    }
    asked.ending.then(leave, leave)
    return asked.ending
  }
  return Object.assign(ask, { lookAgain })
}
