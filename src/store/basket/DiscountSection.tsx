import { Fragment } from 'preact'
import { t } from '../../runtime/texts'
import type { ProductBasket } from '../basket_records'
import { Store_Car_Voucher } from './Store_Car_Voucher'
import { Store_SectionExpandable } from './Store_SectionExpandable'
import { VoucherField } from './VoucherField'

const kinds = () =>
  [
    {
      type: '0',
      isVoucher: true,
      label: t('SHOP-2-7-6-1-1', 'Nº Voucher Promocional'),
      added: t('SHOP-2-7-6-1-4', 'Voucher Promocional adicionado'),
      removed: t('SHOP-2-7-6-1-5', 'Voucher Promocional removido'),
    },
    {
      type: '1',
      isVoucher: false,
      label: t('SHOP-2-7-6-1-6', 'Nº Cheque Oferta'),
      added: t('SHOP-2-7-6-1-9', 'Cheque Oferta adicionado'),
      removed: t('SHOP-2-7-6-1-10', 'Cheque Oferta removido'),
    },
  ] as const

/** Promotional vouchers and gift cheques: those that the basket has, and where another one is typed. */
export const DiscountSection = ({ adjustments, discountAmount }: ProductBasket) => (
  <Store_SectionExpandable
    title={t('SHOP-2-7-6-1', 'Tem um voucher promocional ou cheque oferta?')}
    discount={discountAmount}
  >
    {kinds().map(({ type, removed, ...kind }) => (
      <Fragment key={type}>
        <VoucherField {...kind} />
        {adjustments
          .filter(code => code.type === type)
          .map(code => (
            <Store_Car_Voucher key={code.description} code={code} isVoucher={kind.isVoucher} removed={removed} />
          ))}
      </Fragment>
    ))}
  </Store_SectionExpandable>
)
