import { useEffect, useMemo, useState } from 'preact/hooks'
import type { Str_MyLocation } from '../../common/distance'
import { AskLocation } from '../../common/position'
import { GetPartnerLocation, type ShopRow } from './shops'

/**
 * A partner's shops at once, and the nearest first when the phone knows where it is. That can take as long as the person
 * needs to answer the browser's question: where they have touched the screen meanwhile, nothing moves any more, and only
 * the distances are added.
 */
export function useShops(rows: readonly ShopRow[]) {
  const [me, setMe] = useState<Str_MyLocation>()
  /** Where the person is, if the shops are arranged around them. */
  const [centre, setCentre] = useState<Str_MyLocation>()
  useEffect(() => {
    let isTouched = false
    const touch = () => {
      isTouched = true
    }
    const touches = ['pointerdown', 'keydown']
    for (const type of touches) addEventListener(type, touch, true)
    AskLocation().then(found => {
      setMe(found)
      if (!isTouched) setCentre(found)
    })
    return () => {
      for (const type of touches) removeEventListener(type, touch, true)
    }
  }, [])
  const shops = useMemo(() => GetPartnerLocation(rows, me, centre !== undefined), [rows, me, centre])
  return { shops, me, centre }
}
