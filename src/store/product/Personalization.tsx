import './Personalization.css'
import { price } from '../../common/formats'
import { t } from '../../runtime/texts'
import { Field } from '../../widgets/fields/Field'
import { FieldFrame } from '../../widgets/fields/FieldFrame'
import type { ProductBadge, ProductPlayerName } from '../product_records'
import { afterBadgeTap, afterNameTyped, afterNumberTyped, afterPlayerChosen, GetGroup } from './product_choice'
import type { ShirtPersonalization } from './shirt_records'

interface Choosing {
  readonly choice: ShirtPersonalization
  readonly onChoice: (choice: ShirtPersonalization) => void
}

interface PersonalizationProps extends Choosing {
  readonly players: readonly ProductPlayerName[]
}

/** The name and number on a shirt: a player's, or one's own. */
export function Personalization({ choice, onChoice, players }: PersonalizationProps) {
  return (
    <section class="personalization">
      <div class="personalization-head">
        <h2 class="small-strong">{t('SHOP-2-3-1', 'Personalização')}</h2>
        {players.length > 0 && (
          <span class="personalization-player">
            <span class="text-link small" aria-hidden="true">
              {t('STORE-2-4', 'Escolher um jogador')}
            </span>
            <select
              aria-label={t('STORE-2-4', 'Escolher um jogador')}
              value={choice.id}
              onChange={({ currentTarget }) => onChoice(afterPlayerChosen(choice, currentTarget.value, players))}
            >
              <option value="">{t('STORE-2-5', 'Sem jogador')}</option>
              {players.map(({ Id, Name, JerseyNumber }) => (
                <option key={Id} value={Id}>
                  {JerseyNumber} {Name}
                </option>
              ))}
            </select>
          </span>
        )}
      </div>
      <div class="personalization-fields">
        <FieldFrame label={t('STORE-2-2', 'Nome')}>
          {ties => (
            <input
              {...ties}
              value={choice.name}
              autoComplete="off"
              autoCapitalize="characters"
              onInput={({ currentTarget }) => onChoice(afterNameTyped(choice, currentTarget.value))}
            />
          )}
        </FieldFrame>
        <Field
          label={t('STORE-2-3', 'Número')}
          value={choice.number}
          inputMode="numeric"
          onInput={typed => onChoice(afterNumberTyped(choice, typed))}
        />
      </div>
    </section>
  )
}

interface BadgesProps extends Choosing {
  readonly badges: readonly ProductBadge[]
  readonly isMember: boolean
}

/** The badges that can go onto a shirt; those that don't go with the chosen ones can't be tapped. */
export const Badges = ({ choice, onChoice, badges, isMember }: BadgesProps) => (
  <fieldset class="personalization-badges">
    <legend class="small-strong">{t('STORE-2-6', 'Emblemas')}</legend>
    {badges.map(badge => (
      <button
        key={badge.ProductId}
        type="button"
        aria-pressed={choice.badgesID.includes(badge.ProductId)}
        disabled={choice.group !== '' && choice.group !== GetGroup(badge.Media)}
        onClick={() => onChoice(afterBadgeTap(choice, badge))}
      >
        <img src={badge.ThumbnailImage.Url} alt={badge.Title} />
        <span class="small soft">+&nbsp;{price(isMember ? badge.PriceMember : badge.PricePublic)}</span>
      </button>
    ))}
  </fieldset>
)
