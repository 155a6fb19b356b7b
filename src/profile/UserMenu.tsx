import './UserMenu.css'
import { isClubMember, member } from '../common/account/member_row'
import { spaced } from '../common/formats'
import { useFirst } from '../core_service/live'
import { t } from '../runtime/texts'
import { Crest } from '../widgets/pictures/Crest'
import { Icon } from '../widgets/pictures/Icon'
import { MemberPhoto } from './MemberPhoto'
import { memberPhoto } from './queries'

/** The signed-in member, at the top of the menu: all of it leads to the settings. */
export function UserMenu({ onSettings }: { readonly onSettings: () => void }) {
  const person = useFirst(member)
  const photo = useFirst(memberPhoto)
  return (
    <button type="button" class="user-menu" onClick={onSettings}>
      {photo?.Binary.length ? <MemberPhoto picture={photo.Binary} /> : <Crest />}
      <span class="user-menu-name">
        <strong>{person && `${person.FirstName} ${person.LastName}`}</strong>
        {isClubMember(person?.MemberNumber) &&
          t('MENU-4-1', 'Sócio n.º {number}', { number: spaced(person?.MemberNumber ?? '') })}
      </span>
      <Icon name="settings" label={t('SETTINGS-1-1', 'Definições')} />
    </button>
  )
}
