import './ProductPictures.css'
import { useEffect, useRef } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Picture } from '../../widgets/pictures/Picture'
import { PrintedShirt } from '../../widgets/pictures/PrintedShirt'
import { Carousel, type CarouselHandle } from '../../widgets/touch/Carousel'
import type { ProductBadge, ProductDetail } from '../product_records'
import { badgesOn, picturesOf, printText } from './product_choice'
import { GetImageInfo, type ShirtPersonalization } from './shirt_records'

/** The end of its picture's name tells where a badge goes: "campeonato_g1_left.svg". */
const placeOf = (address: string) => /_([a-z]+)\.\w+$/.exec(address)?.[1] ?? 'center'

type Side = 'front' | 'back'

const shows = (side: Side, address: string): boolean => GetImageInfo(address).full_class.includes(side)

/** The product as the shelves show it. */
export const ProductPreview = ({ product: { ThumbnailImage } }: { readonly product: ProductDetail }) => (
  <div class="product-pictures">
    <Picture address={ThumbnailImage.Url} ratio={1} fit="contain" />
  </div>
)

interface ProductPicturesProps {
  readonly product: ProductDetail
  readonly choice: ShirtPersonalization
  readonly badges: readonly ProductBadge[]
}

/** The product from all sides, with what the buyer has chosen on it. */
export function ProductPictures({ product, choice, badges }: ProductPicturesProps) {
  const carousel = useRef<CarouselHandle>(null)
  const pictures = picturesOf(product, choice)
  const print = printText(choice)
  const worn = badgesOn(badges, choice)
  function bringUp(side: Side): void {
    const index = pictures.findIndex(({ Url }) => shows(side, Url))
    if (index >= 0) carousel.current?.goTo(index)
  }

  useEffect(() => {
    if (print) bringUp('back')
  }, [print])
  useEffect(() => {
    if (worn.length > 0) bringUp('front')
  }, [worn.length])

  return (
    <div class="product-pictures">
      <Carousel ref={carousel} label={t('STORE-2-1', 'Fotografias do produto')} itemDots={pictures.length > 1}>
        {pictures.map(({ Url, AltText }) =>
          shows('back', Url) ? (
            <PrintedShirt
              key={Url}
              address={Url}
              name={choice.name}
              number={choice.number}
              description={[product.Title, print].filter(Boolean).join(', ')}
            />
          ) : (
            <div key={Url} class="product-pictures-front">
              <Picture address={Url} description={AltText || product.Title} ratio={1} fit="contain" />
              {shows('front', Url) &&
                worn.flatMap(({ Title, Media }) =>
                  Media.map(({ Url }) => (
                    <img key={Url} class={`product-pictures-badge ${placeOf(Url)}`} src={Url} alt={Title} />
                  )),
                )}
            </div>
          ),
        )}
      </Carousel>
    </div>
  )
}
