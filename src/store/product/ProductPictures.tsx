import './ProductPictures.css'
import { useEffect, useRef } from 'preact/hooks'
import { t } from '../../runtime/texts'
import type { ShirtPersonalization } from '../../structures/store'
import { Picture } from '../../widgets/pictures/Picture'
import { PrintedShirt } from '../../widgets/pictures/PrintedShirt'
import { Carousel, type CarouselHandle } from '../../widgets/touch/Carousel'
import type { ProductBadge, ProductDetail } from '../product_records'
import { badgesOn, picturesOf, printText } from './product_choice'

/** The end of its picture's name tells where a badge goes: "campeonato_g1_left.svg". */
const placeOf = (address: string) => /_([a-z]+)\.\w+$/.exec(address)?.[1] ?? 'center'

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
  const sideOf = (name: string) => pictures.findIndex(({ Url }) => Url.includes(name))
  const bringUp = (side: number) => side >= 0 && carousel.current?.goTo(side)

  useEffect(() => {
    if (print) bringUp(sideOf('back'))
  }, [print])
  useEffect(() => {
    if (worn.length > 0) bringUp(sideOf('front'))
  }, [worn.length])

  return (
    <div class="product-pictures">
      <Carousel ref={carousel} label={t('STORE-2-1', 'Fotografias do produto')} itemDots={pictures.length > 1}>
        {pictures.map(({ Url, AltText }) =>
          Url.includes('back') ? (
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
              {Url.includes('front') &&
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
