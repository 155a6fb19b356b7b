import './Favorites.css'
import { CheckOnline, tellOffline } from '../common/connectivity'
import { tellWhy } from '../common/ending'
import { Settings } from '../common/routes'
import { useSync } from '../common/use_sync'
import { useLive } from '../core_service/live'
import { nameParts } from '../matches/squad/names'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Chip, Chips } from '../widgets/buttons/Chip'
import { Layout } from '../widgets/frame/Layout'
import { List } from '../widgets/lists/List'
import { Pending } from '../widgets/lists/Pending'
import { Icon, type IconName } from '../widgets/pictures/Icon'
import { PrintedShirt } from '../widgets/pictures/PrintedShirt'
import { LoadFavorites, UpdatePlayerFavorite, UpdateSportFavorite } from './favorites_sync'
import { favoritePlayers, favoriteSports } from './queries'

/** Volleyball has no drawing of its own. */
const sportIcons: Readonly<Record<string, IconName>> = {
  ...{ Futebol: 'ball', Football: 'ball', Fútbol: 'ball' },
  ...{ Andebol: 'handball', Handball: 'handball', Balonmano: 'handball' },
  ...{ Voleibol: 'handball', Volleyball: 'handball' },
}
const GetIconName = (name: string): IconName => sportIcons[name] ?? 'basketball'

/** Which sports and players the member likes best: a tap marks one, or takes the mark away. */
export default function Favorites() {
  const sports = useLive(favoriteSports)
  const players = useLive(favoritePlayers)
  const refresh = useSync(LoadFavorites)

  const choose = (update: typeof UpdatePlayerFavorite) => async (Id: number) => {
    if (!CheckOnline()) return tellOffline()
    tellWhy(await update(Id))
    // What the club was still telling then was older than this mark, and was not taken.
    if (!refresh.isOver) refresh.again()
  }
  const chooseSport = choose(UpdateSportFavorite)
  const choosePlayer = choose(UpdatePlayerFavorite)
  // The players may be known from the squad's screen. Sports that came later would push them down.
  const isMissing = players.rows.length === 0 || sports.rows.length === 0

  return (
    <Layout heading={t('FAVORITES-1-1', 'Favoritos')} onBack={() => back(Settings)}>
      {isMissing ? (
        <Pending refresh={refresh} rows={4} height={120} />
      ) : (
        <>
          <div class="favorites-sports">
            <Chips label={t('FAVORITES-1-2', 'Modalidades')}>
              {sports.rows.map(({ Id, Name, IsFavorite }) => (
                <Chip key={Id} selected={IsFavorite} onTap={() => chooseSport(Id)}>
                  <Icon name={GetIconName(Name)} size={20} /> {Name}
                </Chip>
              ))}
            </Chips>
          </div>
          <h2>{t('FAVORITES-1-3', 'Jogadores')}</h2>
          <div class="favorites-players">
            <List of={players} refresh={refresh} empty="">
              {({ PLAYER: { Id, Name, JerseyNumber, IsFavorite }, BINARY }) => (
                <button
                  key={Id}
                  type="button"
                  class="favorites-player"
                  aria-pressed={IsFavorite}
                  onClick={() => choosePlayer(Id)}
                >
                  <PrintedShirt address={BINARY.OriginURL} number={String(JerseyNumber || '')} />
                  <Icon name={IsFavorite ? 'starFull' : 'star'} />
                  <span class="heard">
                    {JerseyNumber || ''} {nameParts(Name).first}{' '}
                  </span>
                  {nameParts(Name).last}
                </button>
              )}
            </List>
          </div>
        </>
      )}
    </Layout>
  )
}
