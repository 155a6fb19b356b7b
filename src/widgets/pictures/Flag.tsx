import './Flag.css'

/** A country's flag, by the country's two letters. The words beside it say the same. */
export const Flag = ({ code }: { readonly code: string }) => (
  <img
    key={code}
    class="flag"
    src={`/QMR_Theme/${code}.svg`}
    alt=""
    onError={({ currentTarget }) => {
      // Without a connection, one that was never seen leaves its place empty.
      currentTarget.style.visibility = 'hidden'
    }}
  />
)
