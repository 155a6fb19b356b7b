import './Plate.css'
import type { ComponentChildren } from 'preact'

/** A yellow plate for what will not wait: the running minute, a deadline, expiring points. */
export const Plate = ({ children }: { readonly children: ComponentChildren }) => <span class="plate">{children}</span>
