import './CountrySearch.css'
import { useEffect, useMemo, useRef, useState } from 'preact/hooks'
import { countries, LoadCountry } from '../../common/account/countries'
import { countryName } from '../../common/account/country_names'
import { CheckOnline } from '../../common/connectivity'
import { useLive } from '../../core_service/live'
import type { COUNTRYRec } from '../../core_service/tables'
import { useModal } from '../../runtime/modal'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Flag } from '../../widgets/pictures/Flag'
import { GetCountriesByNome } from './countries'
import { Search_bar_flag } from './Search_bar_flag'

interface CountrySearchProps {
  /** The country that was chosen before, if any. */
  readonly chosen: COUNTRYRec | undefined
  readonly onChoose: (country: COUNTRYRec) => void
  readonly onClose: () => void
}

/** Slides up over the basket: where should it be sent? */
export function CountrySearch({ chosen, onChoose, onClose }: CountrySearchProps) {
  const [CountryVar, setCountryVar] = useState('')
  const known = useLive(countries)
  const found = useMemo(() => GetCountriesByNome(known.rows, CountryVar), [known.rows, CountryVar])
  const isUnknown = known.state === 'ready' && found.length === 0
  const asked = useRef(new Set<string>())
  useEffect(() => {
    // The club may know more countries than the phone; for each text it is asked once.
    if (!isUnknown || !CheckOnline() || asked.current.has(CountryVar)) return
    asked.current.add(CountryVar)
    LoadCountry()
  }, [isUnknown, CountryVar])

  const prompt = t('SHOP-2-7-8-1-2', 'País')
  return (
    <dialog {...useModal(onClose)} class="country-search" aria-label={prompt}>
      <div class="between">
        <Search_bar_flag Url_image_flag={chosen?.Code ?? ''}>
          <input
            type="search"
            aria-label={prompt}
            placeholder={chosen ? countryName(chosen.Code, chosen.Name) : prompt}
            maxLength={50}
            value={CountryVar}
            onInput={event => setCountryVar(event.currentTarget.value)}
          />
        </Search_bar_flag>
        <IconButton icon="close" label={t('MENU-3-3', 'Fechar')} onTap={onClose} />
      </div>
      <ul>
        {found.map(country => (
          <li key={country.Id}>
            <button type="button" onClick={() => onChoose(country)}>
              <Flag code={country.Code} />
              {countryName(country.Code, country.Name)}
            </button>
          </li>
        ))}
      </ul>
      {isUnknown && <p>{t('BASKET-4-1', 'Não encontrámos esse país.')}</p>}
    </dialog>
  )
}
