import './MemberPhoto.css'
import { useEffect, useMemo } from 'preact/hooks'

/** A picture that the device holds as bytes, in a square. */
export function MemberPhoto({ picture }: { readonly picture: Uint8Array }) {
  const address = useMemo(() => URL.createObjectURL(new Blob([picture.slice()])), [picture])
  useEffect(() => () => URL.revokeObjectURL(address), [address])
  return <img class="member-photo" src={address} alt="" />
}
