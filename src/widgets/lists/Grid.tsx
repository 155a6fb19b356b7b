import './Grid.css'
import type { ComponentChildren } from 'preact'

interface GridProps {
  /** How narrow a tile may get, in pixels at normal text size; as many stand side by side as fit. */
  readonly narrowest?: number
  readonly children: ComponentChildren
}

/** Tiles side by side. */
export const Grid = ({ narrowest = 104, children }: GridProps) => (
  <div class="grid" style={{ '--grid-narrowest': `${narrowest / 16}rem` }}>
    {children}
  </div>
)
