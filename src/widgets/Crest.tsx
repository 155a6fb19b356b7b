/** The club's crest: a red shield, with a ring and a beam of light that form a Q. */
export const Crest = ({ height = 34 }: { readonly height?: number }) => (
  <svg class="crest" viewBox="0 0 58 68" height={height} aria-hidden="true">
    <path fill="#c30000" d="M0 0h58v34c0 17-12 28-29 34C12 62 0 51 0 34z" />
    <circle cx="29" cy="29" r="15" fill="none" stroke="#fff" stroke-width="10" />
    <path fill="#ddd01c" d="M29 29l27 13-10 16z" />
  </svg>
)
