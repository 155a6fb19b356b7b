import './AnimateExpand.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { t } from '../../runtime/texts'

/** Content up to this height, in pixels, is shown whole. */
const collapsedHeight = 128

/** Shows the beginning of a long content, and the rest after a tap. */
export function AnimateExpand({ children }: { readonly children: ComponentChildren }) {
  const content = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState(0)
  const [isOpen, setOpen] = useState(false)
  useLayoutEffect(() => {
    // Pictures and letters may come later than the text.
    const observer = new ResizeObserver(([entry]) => entry && setHeight(entry.contentRect.height))
    if (content.current) observer.observe(content.current)
    return () => observer.disconnect()
  }, [])
  const isLong = height > collapsedHeight
  return (
    <div class="animate-expand">
      <div
        class={isLong && !isOpen ? 'animate-expand-box collapsed' : 'animate-expand-box'}
        style={isLong ? { height: `${isOpen ? height : collapsedHeight}px` } : {}}
      >
        <div ref={content}>{children}</div>
      </div>
      {isLong && (
        <button type="button" class="text-link small-strong" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
          {isOpen ? t('STORE-3-13', 'Ver menos') : t('STORE-3-14', 'Ver mais')}
        </button>
      )}
    </div>
  )
}
