import './Flag.css'

/**
 * A country's flag, by the country's two letters. The words beside it say the same, so one that is unknown, or can't come
 * without a connection, just leaves its place empty.
 */
export const Flag = ({ code }: { readonly code: string }) =>
  code ? (
    <img
      key={code}
      class="flag"
      src={`/QMR_Theme/${code}.svg`}
      alt=""
      onError={({ currentTarget }) => currentTarget.classList.add('missing')}
    />
  ) : (
    <span class="flag missing" />
  )
