import './Badge.css'

/** How many there are: white on ink. */
export const Badge = ({ count }: { readonly count: number }) => <span class="badge">{count > 99 ? '99+' : count}</span>
