import './TeamLogo.css'
import { useEffect, useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { LoadTeamLogo } from '../common/team_logos'
import { useLive } from '../core_service/live'
import { select, sql } from '../core_service/query'
import { TEAMBINARY, type TEAMBINARYRec } from '../core_service/tables'

/** Where the logos show from in this run. */
const shown = new Map<string, string>()

function show({ Id, Binary }: TEAMBINARYRec): string {
  const isSvg = Binary[0] === '<'.charCodeAt(0)
  const address = URL.createObjectURL(new Blob([new Uint8Array(Binary)], { type: isSvg ? 'image/svg+xml' : '' }))
  shown.set(Id, address)
  return address
}

interface TeamLogoProps {
  /** Where the club has the logo; the device keeps its copy under this address. */
  readonly URL: string
  readonly TeamAbbreviation: string
  readonly size?: number
}

/** A team's logo, also without a connection. The team's name stands beside it, so that screen readers skip it. */
export function TeamLogo({ URL: address, TeamAbbreviation, size = 24 }: TeamLogoProps) {
  const { state, rows } = useLive(select(TEAMBINARY, sql`where ${TEAMBINARY.Id} = ${address}`))
  const kept = rows.find(({ Id }) => Id === address)
  const isMissing = address !== '' && state === 'ready' && !kept
  useEffect(() => {
    if (isMissing && isOnline.value) LoadTeamLogo(address, TeamAbbreviation)
  }, [address, isMissing, isOnline.value])
  const [isNew] = useState(!shown.has(address))
  const picture = shown.get(address) ?? (kept && show(kept))
  return (
    <span class={isNew ? 'team-logo team-logo-new' : 'team-logo'} style={{ width: `${size}px`, height: `${size}px` }}>
      {picture && <img src={picture} alt="" />}
    </span>
  )
}
