import './NewsDetails.css'
import { useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { pictureAddress } from '../../common/picture_address'
import { Homescreen, NewsList, NewsDetails as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useFirst, useLive } from '../../core_service/live'
import { NEWSMESSAGE, PRESSRELEASE_NEW } from '../../core_service/tables'
import { dayText, isNullDate, timeText } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { back, go, type InputsOf, noted } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { ShareSocialMedia } from '../../widgets/buttons/ShareSocialMedia'
import { Layout } from '../../widgets/frame/Layout'
import { FeedText } from '../../widgets/lists/FeedText'
import { NotLoaded } from '../../widgets/lists/NotLoaded'
import { Placeholder } from '../../widgets/lists/Placeholder'
import { Picture } from '../../widgets/pictures/Picture'
import { Html } from '../../widgets/texts/Html'
import { CutomGallery } from './CutomGallery'
import type { KnownArticle } from './known_article'
import { NewsNavigation } from './NewsNavigation'
import { articleOf, photosOf } from './queries'
import { loadArticle } from './sync'

/** "05/03/2026, 20:30" */
const dateAndTime = (date: Date) => `${dayText(date).split('-').reverse().join('/')}, ${timeText(date)}`

/** One article with its photos and the ways to its neighbours. Once opened, it can be read without a connection. */
export default function NewsDetails({ NewsId, IsPush, CategoryExtId }: InputsOf<typeof route>) {
  const load = useSync(async () => {
    if (NewsId) return loadArticle(NewsId)
    await go(NewsList, {}, { replace: true })
    return true
  })
  const found = useFirst(articleOf(NewsId))
  const [known] = useState(() => noted<KnownArticle | undefined>('article', undefined))
  const article = found?.PRESSRELEASE_NEW ?? blank(PRESSRELEASE_NEW, known)
  const { Title, LastUpdatedOn, MediaURL, MediaGalleryId, Path } = article
  const { Intro, Body } = found?.NEWSMESSAGE ?? blank(NEWSMESSAGE)
  const photos = useLive(photosOf(MediaGalleryId)).rows
  const hasText = Intro !== '' || Body !== ''

  const onNews = (next: string, IsNext: boolean) =>
    go(route, { NewsId: next, CategoryExtId }, { transition: IsNext ? 'slideFromRight' : 'slideFromLeft' })

  return (
    <Layout
      heading={t('NEWS-2-1', 'Notícia')}
      onBack={() => (IsPush ? go(Homescreen) : back(Homescreen))}
      onPullToRefresh={load.again}
      actions={found && <ShareSocialMedia ShareAction_Title={Title} ShareAction_Path={Path} />}
    >
      <article class="news-details">
        {MediaURL && (
          <div class="news-details-picture">
            <Picture address={pictureAddress(MediaURL)} />
          </div>
        )}
        <h2 class="news-details-title">
          <FeedText text={Title} />
        </h2>
        {!isNullDate(LastUpdatedOn) && <time class="small soft">{dateAndTime(LastUpdatedOn)}</time>}
        <div class="news-details-intro">
          <Html text={(hasText ? Intro : (known?.Intro ?? '')).trim()} />
        </div>
        {hasText && <Html text={Body.trim()} />}
        {!hasText && (load.isOver ? <NoText onAgain={load.again} /> : <Placeholder rows={3} />)}
      </article>
      {photos.length > 0 && <CutomGallery MediaGalleries={photos} />}
      {found && <NewsNavigation article={found.PRESSRELEASE_NEW} CategoryExtId={CategoryExtId} onNews={onNews} />}
    </Layout>
  )
}

const NoText = ({ onAgain }: { readonly onAgain: () => Promise<void> }) =>
  isOnline.value ? (
    <NotLoaded onAgain={onAgain} />
  ) : (
    <p>
      {t('NEWS-2-7', 'Não foi possível carregar o conteúdo.')}
      {t('NEWS-2-8', ' Verifique a ligação à internet e tente novamente')}
    </p>
  )
