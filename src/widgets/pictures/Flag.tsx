import './Flag.css'

/** A country's flag, by the country's two letters. The words beside it say the same. */
export const Flag = ({ code }: { readonly code: string }) => <img class="flag" src={`/QMR_Theme/${code}.svg`} alt="" />
