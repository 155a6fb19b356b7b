/** The club's crest: a red shield, with a ring and a beam of light that form a Q. */
export const Crest = ({ height = 34 }: { readonly height?: number }) => (
  <svg class="crest" viewBox="0 0 58 68" height={height} aria-hidden="true">
    <path fill="#c30000" d="M0 0h58v36c0 18-12 25-29 32C12 61 0 54 0 36z" />
    <circle cx="29" cy="29" r="15.3" fill="none" stroke="#fff" stroke-width="9.3" />
    <path
      fill="#ddd01c"
      stroke="#c30000"
      stroke-width="3.5"
      stroke-linejoin="round"
      paint-order="stroke"
      d="M30 30l25.8 13.3a30 30 0 0 1-11 14.2z"
    />
  </svg>
)
