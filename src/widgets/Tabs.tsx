import './Tabs.css'
import type { ComponentChildren } from 'preact'
import { useId, useLayoutEffect, useRef } from 'preact/hooks'

interface Tab {
  readonly title: string
  readonly content: ComponentChildren
}

interface TabsProps {
  readonly tabs: readonly Tab[]
  /** The number of the tab that is shown, from 0; the screen keeps it. */
  readonly active: number
  readonly onTabChange: (active: number) => void
}

/** Several contents of one screen, side by side: one shows, the others wait beside it. */
export function Tabs({ tabs, active, onTabChange }: TabsProps) {
  const id = useId()
  const header = useRef<HTMLDivElement>(null)
  const underline = useRef<HTMLSpanElement>(null)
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

  const step = (key: string) => {
    const next = active + (key === 'ArrowRight' ? 1 : key === 'ArrowLeft' ? -1 : 0)
    const tab = header.current?.children[next]
    if (next === active || next < 0 || next >= tabs.length || !(tab instanceof HTMLElement)) return
    tab.focus()
    onTabChange(next)
  }

  return (
    <div class="tabs">
      <div ref={header} class="tabs-header" role="tablist" onKeyDown={event => step(event.key)}>
        {tabs.map(({ title }, number) => (
          <button
            key={title}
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
      <div class="tabs-content">
        <div class="tabs-content-wrapper" style={{ transform: `translateX(${active * -100}%)` }}>
          {tabs.map(({ title, content }, number) => (
            <div
              key={title}
              role="tabpanel"
              id={`${id}-${number}`}
              class="tabs-pane"
              aria-labelledby={`${id}-tab-${number}`}
              inert={number !== active}
            >
              {content}
            </div>
          ))}
        </div>
      </div>
    </div>
  )
}
