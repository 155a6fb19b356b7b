import './PersonalData.css'
import { useEffect, useMemo, useState } from 'preact/hooks'
import { countries, LoadCountry } from '../common/account/countries'
import { byCountryName } from '../common/account/country_names'
import { LoadMember, LoadMemberPhoto } from '../common/account/member'
import { isClubMember } from '../common/account/member_row'
import { Settings } from '../common/routes'
import { useSync } from '../common/use_sync'
import { useFirst, useLive } from '../core_service/live'
import { refreshSquad } from '../matches/squad/sync'
import { keyboard } from '../phone/keyboard'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Layout } from '../widgets/frame/Layout'
import { Tabs } from '../widgets/frame/Tabs'
import { Placeholder } from '../widgets/lists/Placeholder'
import { MembershipForm } from './MembershipForm'
import { PasswordForm } from './PasswordForm'
import { ProfileForm } from './ProfileForm'
import { profileRows } from './queries'

/** What the club knows of the member, the link to a membership, and the password: a form for each. */
export default function PersonalData() {
  const rows = useFirst(profileRows)
  const known = useLive(countries)
  const named = useMemo(() => byCountryName(known.rows), [known.rows])
  const [active, setActive] = useState(0)
  const [typedNumber, setTypedNumber] = useState('')
  // The squad is there already when the member goes on to the favourites.
  useSync(async () => {
    const [isTold] = await Promise.all([LoadMember(), LoadMemberPhoto(), LoadCountry(), refreshSquad()])
    return isTold
  })
  useEffect(keyboard.keepFieldInView, [])
  return (
    <Layout heading={t('PROFILE-1-1', 'Dados Pessoais')} onBack={() => back(Settings)}>
      {rows && known.state !== 'waiting' ? (
        <Tabs
          active={active}
          onTabChange={setActive}
          tabs={[
            {
              title: t('PROFILE-4-1', 'Perfil'),
              content: (
                <ProfileForm
                  rows={rows}
                  countries={named}
                  hasNumber={isClubMember(rows.MEMBER.MemberNumber) || typedNumber !== ''}
                />
              ),
            },
            {
              title: t('PROFILE-4-2', 'Sócio'),
              content: <MembershipForm member={rows.MEMBER} typed={typedNumber} onType={setTypedNumber} />,
            },
            { title: t('PROFILE-4-3', 'Palavra-passe'), content: <PasswordForm /> },
          ]}
        />
      ) : (
        <Placeholder rows={6} />
      )}
    </Layout>
  )
}
