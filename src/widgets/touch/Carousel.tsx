import './Carousel.css'
import { type ComponentChildren, isValidElement, type Ref, toChildArray } from 'preact'
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { IconButton } from '../buttons/IconButton'
import { isInView, leadsOn, neighbour, restAt, scaleOf } from './carousel_geometry'
import { useDrag } from './drag'

/** What the host of a carousel can ask of it. */
export interface CarouselHandle {
  next(): void
  previous(): void
  /** Positions count from 0; one beyond the end leads to the last item. */
  goTo(target: number): void
}

/** The time between automatic moves. */
const periods = { slow: 8000, normal: 5000, fast: 2000 }

interface CarouselProps {
  /** What it shows, for a screen reader. */
  readonly label: string
  /** Each child is an item. */
  readonly children: ComponentChildren
  readonly ref?: Ref<CarouselHandle>
  /** How many items stand side by side. */
  readonly items?: number
  readonly itemMargin?: number
  /** Space around the strip, as in CSS; the items next to it look in from there. */
  readonly padding?: string
  readonly initialPosition?: number
  readonly autoplay?: 'disabled' | keyof typeof periods
  readonly loop?: boolean
  /** Of several items the active one stands in the middle. */
  readonly centerItem?: boolean
  /** Items that are not active are smaller. */
  readonly scaleOption?: boolean
  readonly itemDots?: boolean
  readonly dotsHoverContent?: boolean
  readonly navigationArrows?: boolean
  readonly disableTouchEvents?: boolean
  /** What encloses the carousel doesn't notice a drag in it. */
  readonly activeStopPropagationEvents?: boolean
  /** Told of every move, with the position that was asked for. */
  readonly onItemChange?: (index: number) => void
}

export function Carousel({
  label,
  children,
  ref,
  items = 1,
  itemMargin = 12,
  padding,
  initialPosition = 0,
  autoplay = 'disabled',
  loop = false,
  centerItem = false,
  scaleOption = false,
  itemDots = true,
  dotsHoverContent = false,
  navigationArrows = false,
  disableTouchEvents = false,
  activeStopPropagationEvents = false,
  onItemChange,
}: CarouselProps) {
  const slides = toChildArray(children)
  const count = slides.length
  const strip = useRef<HTMLUListElement>(null)
  const [width, setWidth] = useState(0)
  // Each move is a new object, even one to the same place: the time to the next automatic move starts anew.
  const [move, setMove] = useState({ to: initialPosition })
  const position = Math.max(0, Math.min(move.to, count - 1))
  const arrangement = { width, items, margin: itemMargin }
  // Without dots, arrows or a host that leads on, those who don't swipe go from item to item by focus.
  const isLedByFocus = !itemDots && !navigationArrows && !ref

  const draw = (offset: number, isAnimated: boolean) => {
    if (!strip.current) return
    strip.current.classList.toggle('moving', isAnimated)
    // The width's share is left to the browser: measuring it first would hold up the first picture.
    const margins = restAt(position, { width: 0, items, margin: itemMargin })
    strip.current.style.transform = `translate3d(calc(${(-100 * position) / items}% + ${margins + offset}px), 0, 0)`
    if (!scaleOption) return
    for (const [index, item] of strip.current.querySelectorAll<HTMLElement>(':scope > *').entries()) {
      const scale = scaleOf(index, position, count, offset)
      item.style.transform = `scale3d(${scale}, ${scale}, 1)`
    }
  }

  const goTo = (target: number) => {
    if (count === 0) return
    setMove({ to: Math.min(target, count - 1) })
    onItemChange?.(target)
  }

  const step = (way: 1 | -1) => {
    const target = neighbour(position, way, count, loop)
    if (target === undefined) draw(0, true)
    else goTo(target)
  }

  useImperativeHandle(ref, () => ({ next: () => step(1), previous: () => step(-1), goTo }))

  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => entry && setWidth(entry.contentRect.width))
    if (strip.current) observer.observe(strip.current)
    return () => observer.disconnect()
  }, [])
  useLayoutEffect(() => draw(0, true), [move, count])
  useLayoutEffect(() => draw(0, false), [items, itemMargin])

  useEffect(() => {
    // The active item was the last one and has gone.
    if (move.to >= count) goTo(count - 1)
  }, [count])

  const { isHeld, handlers } = useDrag({
    isPrivate: activeStopPropagationEvents,
    follow: offset => draw(offset, false),
    release: (offset, duration) => {
      if (leadsOn(offset, duration, arrangement)) step(offset < 0 ? 1 : -1)
      else draw(0, true)
    },
  })

  const advance = useRef(() => {})
  advance.current = () => {
    // Nothing moves away under a finger, or from someone who reads with the keyboard.
    if (!isHeld() && !strip.current?.querySelector(':focus-visible')) step(1)
  }
  useEffect(() => {
    if (autoplay === 'disabled') return
    const timer = setInterval(() => advance.current(), periods[autoplay])
    return () => clearInterval(timer)
  }, [autoplay, move, count])

  const arrow = (way: 1 | -1, label: string) => (
    <IconButton
      icon={way > 0 ? 'forward' : 'back'}
      label={label}
      disabled={neighbour(position, way, count, loop) === undefined}
      onTap={() => step(way)}
    />
  )

  return (
    <section class="carousel" aria-label={label}>
      <div
        class={disableTouchEvents ? 'carousel-frame' : 'carousel-frame draggable'}
        style={{ padding }}
        {...(!disableTouchEvents && handlers)}
      >
        <ul
          class={centerItem ? 'carousel-strip centred' : 'carousel-strip'}
          ref={strip}
          style={{ '--items': items, '--margin': `${itemMargin}px` }}
        >
          {slides.map((slide, index) => (
            <li
              key={(isValidElement(slide) && slide.key) || index}
              aria-posinset={index + 1}
              aria-setsize={count}
              inert={!isLedByFocus && !isInView(index, position, items, centerItem, padding !== undefined)}
              onFocusIn={({ target }) => {
                if (isLedByFocus && target instanceof Element && target.matches(':focus-visible')) goTo(index)
              }}
            >
              {slide}
            </li>
          ))}
        </ul>
      </div>
      {count > 1 && (itemDots || navigationArrows) && (
        <div class={dotsHoverContent ? 'carousel-controls over' : 'carousel-controls'}>
          {navigationArrows && arrow(-1, t('WIDGETS-PREVIOUS', 'Anterior'))}
          {itemDots &&
            slides.map((_, index) => (
              <button
                key={index}
                type="button"
                class="carousel-dot"
                aria-label={t('CAROUSEL-1-1', '{number} de {count}', { number: index + 1, count })}
                aria-current={index === position}
                onClick={() => goTo(index)}
              />
            ))}
          {navigationArrows && arrow(1, t('WIDGETS-NEXT', 'Seguinte'))}
        </div>
      )}
    </section>
  )
}
