import { expect, it } from 'vitest'
import { BINARY, MEDIACCONTENTTYPE, MESSAGE, SOCIAL, type SOCIALRec } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { postView } from './post_view'

const viewOf = (post: Partial<SOCIALRec>) =>
  postView({ SOCIAL: blank(SOCIAL, post), MESSAGE: blank(MESSAGE), BINARY: blank(BINARY) })

it.each([
  [{ ContentType: 'POST', MediaContent: 'a.jpg' }, { Media_Content_Type: MEDIACCONTENTTYPE.static_Image }],
  [{ ContentType: 'POST', MediaContent: '' }, { Media_Content_Type: MEDIACCONTENTTYPE.none }],
  [{ ContentType: 'post', MediaContent: 'a.jpg' }, { Media_Content_Type: MEDIACCONTENTTYPE.none }],
  [{ ContentType: 'VIDEO', MediaContent: '' }, { Media_Content_Type: MEDIACCONTENTTYPE.video }],
  [
    { FeedName: 'QM Quelmar', FeedAlias: '' },
    { Username: 'QM Quelmar', Alias_Username: '' },
  ],
  [
    { FeedName: 'QM Quelmar', FeedAlias: 'quelmar' },
    { Username: 'quelmar', Alias_Username: 'quelmar' },
  ],
  [
    { SourceId: '5', Hashtag: 'farol;quelmar;foz' },
    { SocialWeb: 'Youtube-01', Hashtag_List: '#farol #quelmar #foz' },
  ],
  [
    { SourceId: '9', Hashtag: '' },
    { SocialWeb: 'External_Link-01', Hashtag_List: '' },
  ],
])('shows the post %o with %o', (post, expected) => {
  expect(viewOf(post)).toMatchObject(expected)
})
