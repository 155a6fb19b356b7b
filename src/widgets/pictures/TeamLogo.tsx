import './TeamLogo.css'
import { type Signal, signal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { CheckOnline, isOnline } from '../../common/connectivity'
import { find } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { TEAMBINARY, type TEAMBINARYRec } from '../../core_service/tables'
import { guarded } from '../../runtime/errors'
import { LoadTeamLogo } from './team_logos'

/** Where each logo shows from in this run, nothing until it is there. A list has the same team in many places. */
const shown = new Map<string, Signal<string>>()
const underWay = new Set<string>()
/** Those that came over the network in this run: they fade in where they were awaited, the device's own are there at once. */
const fetched = new Set<string>()

function pictureOf(address: string): Signal<string> {
  const picture = shown.get(address) ?? signal('')
  shown.set(address, picture)
  return picture
}

const keptLogo = async (address: string): Promise<TEAMBINARYRec | undefined> =>
  (await find(select(TEAMBINARY, sql`where ${TEAMBINARY.Id} = ${address}`)))[0]

/** Shows the device's copy of a logo, which is fetched if there is none. */
async function show(address: string, TeamAbbreviation: string): Promise<void> {
  let kept = await keptLogo(address)
  if (!kept && CheckOnline() && (await LoadTeamLogo(address, TeamAbbreviation))) {
    fetched.add(address)
    kept = await keptLogo(address)
  }
  if (!kept) return
  const isSvg = kept.Binary[0] === '<'.charCodeAt(0)
  const content = new Blob([new Uint8Array(kept.Binary)], { type: isSvg ? 'image/svg+xml' : '' })
  pictureOf(address).value = URL.createObjectURL(content)
}

interface TeamLogoProps {
  /** Where the club has the logo; the device keeps its copy under this address. */
  readonly URL: string
  readonly TeamAbbreviation: string
  readonly size?: number
}

/** A team's logo, also without a connection. The team's name stands beside it, so that screen readers skip it. */
export function TeamLogo({ URL: address, TeamAbbreviation, size = 24 }: TeamLogoProps) {
  const picture = pictureOf(address)
  const [isAwaited] = useState(!picture.peek())
  useEffect(() => {
    if (!address || picture.peek() || underWay.has(address)) return
    underWay.add(address)
    const end = () => underWay.delete(address)
    guarded('TeamLogo.show', undefined, () => show(address, TeamAbbreviation)).finally(end)
  }, [address, isOnline.value])
  const isNew = isAwaited && fetched.has(address)
  return (
    <span class={isNew ? 'team-logo team-logo-new' : 'team-logo'} style={{ width: `${size}px`, height: `${size}px` }}>
      {picture.value && <img src={picture.value} alt="" />}
    </span>
  )
}
