import './Tabs.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useId, useLayoutEffect, useRef } from 'preact/hooks'
import { giveFocus } from '../../runtime/focus'
import { useSwipe } from '../touch/swipe'
import { useStanding } from './use_standing'

interface Tab {
  /** May be empty where the row of names is left out. */
  readonly title: string
  readonly content: ComponentChildren
}

interface TabsProps {
  readonly tabs: readonly Tab[]
  /** The number of the tab that is shown, from 0; the screen keeps it. */
  readonly active: number
  readonly onTabChange: (active: number) => void
  /** False where the screen itself names the tab that shows. */
  readonly hasNames?: boolean
}

/** Several contents of one screen, side by side: one shows, the others wait beside it. A swipe leads to the next. */
export function Tabs({ tabs, active, onTabChange, hasNames = true }: TabsProps) {
  const id = useId()
  const header = useRef<HTMLDivElement>(null)
  const underline = useRef<HTMLSpanElement>(null)
  const panes = useRef<HTMLDivElement>(null)
  const left = useRef(active)
  const isStanding = useStanding()
  useLayoutEffect(() => {
    const name = header.current?.children[active]?.firstElementChild
    if (!(name instanceof HTMLElement)) return
    const place = () => {
      if (!underline.current) return
      underline.current.style.width = `${name.offsetWidth}px`
      underline.current.style.transform = `translateX(${name.offsetLeft}px)`
    }
    place()
    header.current?.scrollTo({ left: name.offsetLeft - name.offsetWidth })
    const observer = new ResizeObserver(place)
    observer.observe(name)
    return () => observer.disconnect()
  }, [active])
  useLayoutEffect(() => {
    if (left.current === active) return
    left.current = active
    // Names that stay in view while a person reads on lead to the beginning of another content, not into its middle.
    const end = header.current?.getBoundingClientRect().bottom ?? 0
    const start = panes.current?.getBoundingClientRect().top ?? 0
    if (hasNames && start < end - 8) scrollBy(0, start - end)
  }, [active])

  useEffect(() => {
    const lastName = header.current?.querySelector('button:last-of-type > span')
    if (!lastName) return
    const seen = 0.2
    const observer = new IntersectionObserver(
      changes => {
        const { intersectionRatio = 1 } = changes.at(-1) ?? {}
        header.current?.classList.toggle('tabs-header-more', intersectionRatio < seen)
      },
      { root: header.current, threshold: seen },
    )
    observer.observe(lastName)
    return () => observer.disconnect()
  }, [tabs.length])

  const goTo = (next: number) => {
    if (next < 0 || next >= tabs.length) return
    const tab = header.current?.children[next]
    if (tab) giveFocus(tab)
    onTabChange(next)
  }
  const swipes = useSwipe({ onLeft: () => goTo(active + 1), onRight: () => goTo(active - 1) })
  const press = (key: string) => {
    if (key === 'ArrowRight') goTo(active + 1)
    if (key === 'ArrowLeft') goTo(active - 1)
  }

  return (
    <div class="tabs">
      {hasNames && (
        <div ref={header} class="tabs-header" role="tablist" onKeyDown={event => press(event.key)}>
          {tabs.map(({ title }, number) => (
            <button
              key={number}
              type="button"
              role="tab"
              id={`${id}-tab-${number}`}
              class="tabs-header-tab"
              aria-selected={number === active}
              aria-controls={`${id}-${number}`}
              tabIndex={number === active ? 0 : -1}
              onClick={() => onTabChange(number)}
            >
              <span>{title}</span>
            </button>
          ))}
          <span ref={underline} class="tabs-underline" />
        </div>
      )}
      <div class="tabs-content" {...swipes}>
        <div ref={panes} class="tabs-content-wrapper" style={{ transform: `translateX(${active * -100}%)` }}>
          {tabs.map(({ title, content }, number) => (
            <div
              key={number}
              role={hasNames ? 'tabpanel' : 'group'}
              id={`${id}-${number}`}
              class="tabs-pane"
              {...(hasNames ? { 'aria-labelledby': `${id}-tab-${number}` } : { 'aria-label': title || undefined })}
              inert={number !== active}
            >
              {(number === active || isStanding) && content}
            </div>
          ))}
        </div>
      </div>
    </div>
  )
}
