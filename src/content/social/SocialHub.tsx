import './SocialHub.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { SocialHub as route } from '../../common/routes'
import { guarded } from '../../runtime/errors'
import { blank } from '../../runtime/record'
import { go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Chip } from '../../widgets/buttons/Chip'
import { Layout } from '../../widgets/frame/Layout'
import { SwipeHeader } from '../../widgets/frame/SwipeHeader'
import { Empty } from '../../widgets/lists/Empty'
import { Expandable } from '../../widgets/lists/Expandable'
import { LoadHashtags } from './feed'
import { NetworkFilter } from './NetworkFilter'
import { PostPopup } from './PostPopup'
import { Posts } from './Posts'
import { type HashtagChip, hashtagChips, postView, SocialNetworkFilter, type SocialPostView } from './post_view'

/** The hashtags that supporters use most, one of which may be chosen. */
function useHashtags(isFans: boolean) {
  const [chips, setChips] = useState<readonly HashtagChip[]>([])
  const isConnected = isOnline.value
  useEffect(() => {
    if (!isFans || !isConnected || chips.length > 0) return
    guarded('SocialHub.OnReady', [], LoadHashtags).then(hashtags => setChips(hashtagChips(hashtags)))
  }, [isConnected])
  const choose = (chosen: HashtagChip) =>
    setChips(chips.map(chip => ({ ...chip, selected: chip.id === chosen.id && !chip.selected })))
  return { chips, choose, Hashtag: chips.find(({ selected }) => selected)?.title.slice(1) ?? '' }
}

/** What the club and its supporters post on the social networks. */
export default function SocialHub({ TagId }: InputsOf<typeof route>) {
  const isFans = TagId === 'Fans'
  const { chips, choose, Hashtag } = useHashtags(isFans)
  const [SocialFilter, setSocialFilter] = useState(blank(SocialNetworkFilter))
  const [opened, setOpened] = useState<SocialPostView>()
  const posts = useRef(async () => {})
  const isNoneOn = Object.values(SocialFilter).every(isOn => !isOn)

  return (
    <Layout
      heading={t('MENU-1-4', 'Redes sociais')}
      onPullToRefresh={() => posts.current()}
      overlay={
        <>
          <NetworkFilter SocialFilter={SocialFilter} onChange={setSocialFilter} />
          {opened && <PostPopup post={opened} onClose={() => setOpened(undefined)} />}
        </>
      }
    >
      <SwipeHeader
        title={isFans ? t('SOCIAL_HUB-1-2', 'Adeptos') : 'QMR'}
        onPrevious={isFans ? () => go(route, { TagId: 'Qmr' }, { transition: 'slideFromLeft' }) : undefined}
        onNext={isFans ? undefined : () => go(route, { TagId: 'Fans' }, { transition: 'slideFromRight' })}
      />
      {chips.length > 0 && (
        <Expandable heading={`# ${t('SOCIAL_HUB-1-1', 'Mais populares')}`} isOpen>
          <div class="social-hub-hashtags">
            {chips.map(chip => (
              <Chip key={chip.id} selected={chip.selected} onTap={() => choose(chip)}>
                {chip.title}
              </Chip>
            ))}
          </div>
        </Expandable>
      )}
      {isNoneOn ? (
        <Empty title={t('CONTENT-1-1', 'Sem conteúdo disponível')} />
      ) : (
        <Posts
          key={Hashtag}
          wanted={{ IsOfficialSource: !isFans, Hashtag, SocialFilter }}
          again={posts}
          onOpen={post => setOpened(postView(post))}
        />
      )}
    </Layout>
  )
}
