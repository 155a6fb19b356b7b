/** What the club tells about its products: the shelves, one product, badges, and what is advertised between them. */
import { isEmail } from '../../src/common/formats'
import { blank } from '../../src/runtime/record'
import { GetProductCostumization, store } from '../../src/store/endpoints'
import {
  Image,
  ProductBadge,
  ProductDetail,
  ProductList,
  ThumbnailImage,
  VariantItem,
  VariantsDisplayInfoItem,
} from '../../src/store/product_records'
import { MediaItem } from '../../src/structures/content'
import { inLanguage, sitePath, type Titles } from '../common/in_language'
import { answer } from '../server/answers'
import { Refusal } from '../server/refusal'
import { badges, isPromoted, type Product, priceOf, printing, products, type Variant } from './catalogue'
import { ratingOf } from './comments'
import { badgePicture, productPicture, smallPicture } from './pictures'

const pictureOf = (name: string) => blank(Image, { Url: productPicture(name), Type: '1' })
const thumbnailOf = (Url: string) => blank(ThumbnailImage, { Url })

/** With no more than this, a size will soon be gone. */
const ReorderPoint = 5

const variantIn = (language: string, product: Product) => (variant: Variant) =>
  blank(VariantItem, {
    VariantId: variant.id,
    Title: variant.title ? `${inLanguage(product.title, language)}, ${inLanguage(variant.title, language)}` : '',
    Color: variant.color,
    Size: variant.size,
    PricePublic: product.price,
    PriceMember: priceOf(product, true),
    IsPromotion: isPromoted(product),
    StockCount: variant.stock,
    ReorderPoint,
    Media: variant.pictures.map(pictureOf),
  })

const choices = (Name: string, values: readonly string[]) => {
  const Values = [...new Set(values)].filter(Boolean)
  return Values.length > 0 ? [blank(VariantsDisplayInfoItem, { Name, Values })] : []
}

/** What a tile shows. */
function tileIn(language: string, product: Product, origin: string): ProductDetail {
  const { promotion, newUntil, availableOn } = product
  return blank(ProductDetail, {
    ProductId: product.id,
    Title: inLanguage(product.title, language),
    ThumbnailImage: thumbnailOf(smallPicture(product.pictures[0] ?? '')),
    PricePublic: product.price,
    PriceMember: priceOf(product, true),
    PricePromotion: promotion?.price ?? 0,
    IsPromotion: promotion !== undefined,
    ...(promotion && {
      PromotionStartDate: new Date(promotion.until.getTime() - 86_400_000),
      PromotionEndDate: promotion.until,
      PromotionLabel: inLanguage(promotion.label, language),
    }),
    ...(newUntil && { NewUntil: newUntil }),
    ...(availableOn && { AvailabilityDate: availableOn }),
    StockCount: product.variants.reduce((sum, { stock }) => sum + stock, 0),
    Tags: product.tags?.map(tag => inLanguage(tag, language)) ?? [],
    IsHighlighted: product.isHighlighted ?? false,
    IsCustomizable: product.isCustomizable ?? false,
    IsReviewable: true,
    CustomerAverageRating: ratingOf(product.id),
    ProductUrl: origin + sitePath(`/loja/produtos/${product.id}`, language),
  })
}

const productIn = (language: string, product: Product, origin: string): ProductDetail => ({
  ...tileIn(language, product, origin),
  Description: inLanguage(product.description, language),
  Media: product.pictures.map(pictureOf),
  Variants: product.variants.map(variantIn(language, product)),
  VariantsDisplayInfo: [
    ...choices(
      'Color',
      product.variants.map(({ color }) => color),
    ),
    ...choices(
      'Size',
      product.variants.map(({ size }) => size),
    ),
  ],
})

/** Pages count from 1; page 0 is the whole list. */
answer(store.Api_CommerceProductsCategoryId, ({ language, pageNumber, pageSize }, { origin }) => {
  const size = Number(pageSize)
  const asked = pageNumber === 0 ? products : products.slice((pageNumber - 1) * size, pageNumber * size)
  return { Response: blank(ProductList, { Items: asked.map(product => tileIn(language, product, origin)) }) }
})

answer(store.Api_CommerceProductByIdGet, ({ id, language }, { origin }) => {
  const product = products.find(known => known.id === id)
  if (!product) throw new Refusal(422)
  return { Response: productIn(language, product, origin) }
})

answer(GetProductCostumization, ({ Language }, { origin }) => ({
  productBadges: productIn(Language, printing, origin),
}))

answer(store.Api_CommerceCustomizationBadgesGet, ({ language }) => ({
  Response: badges.map(({ product, group, place }) =>
    blank(ProductBadge, {
      ProductId: product.id,
      VariantId: product.variants[0]?.id ?? '',
      Title: inLanguage(product.title, language),
      PricePublic: product.price,
      PriceMember: priceOf(product, true),
      ThumbnailImage: thumbnailOf(badgePicture(product.id, group, place)),
      Media: [thumbnailOf(badgePicture(product.id, group, place))],
    }),
  ),
}))

const adverts: readonly (readonly [picture: string, title: Titles, path: string])[] = [
  [
    'free-delivery',
    ['Portes grátis a partir de 75 €', 'Free delivery over €75', 'Envío gratis a partir de 75 €'],
    '/loja/encomendas/portes-de-envio',
  ],
  ['membership', ['Sócio paga menos 10 %', 'Members pay 10% less', 'Los socios pagan un 10 % menos'], '/loja/socios'],
  ['museum', ['Visita o museu', 'Visit the museum', 'Visita el museo'], '/loja/bilhetes/museu-e-estadio'],
]

/** There are words on the pictures. */
const pictureEnds: Titles = ['', '-en', '-es']

answer(store.ApiV_versionCommercePromotionsHighlight, ({ language }, { origin }) => ({
  Response: adverts.map(([picture, title, path], OrderNumber) =>
    blank(MediaItem, {
      id: picture,
      title: inLanguage(title, language),
      mediaUrl: smallPicture(`advert-${picture}${inLanguage(pictureEnds, language)}`),
      MediaItemUrl: origin + sitePath(path, language),
      OrderNumber,
    }),
  ),
}))

const news: Titles = [
  'Com cada camisola da época, o clube oferece <strong>nome e número</strong>. Até ao fim do mês.',
  'With every shirt of this season, the club gives you <strong>name and number</strong>. Until the end of the month.',
  'Con cada camiseta de la temporada, el club regala <strong>nombre y número</strong>. Hasta fin de mes.',
]

answer(store.ApiV_versionCommercePromotionsDiscounts, ({ language }) => ({
  Response: [blank(MediaItem, { id: 'nome-e-numero', text: `<p>${inLanguage(news, language)}</p>` })],
}))

/** Who wants to hear of a product, each once. */
const waiting = new Set<string>()

answer(store.ApiV_versionCommerceProductByIdNotifyPost, ({ id, productNotificationSubscription: { email } }) => {
  const isPossible = products.some(product => product.id === id) && isEmail(email)
  if (isPossible) waiting.add(`${id} ${email}`)
  return { Response: { success: isPossible, errorMessage: '', errorCode: isPossible ? 0 : 422 } }
})
