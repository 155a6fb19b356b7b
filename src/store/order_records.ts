/** Checkout, payment and delivery. The club's web site takes care of them; the app only knows their form. */
import { boolean, camelShape, dateTime, decimal, integer, list, record, shape, text } from '../runtime/record'
import { Commerce_CartAdju2, ProductBasket_Line } from './basket_records'
import { Commerce_Input_Par } from './product_records'

export const Commerce_Address = shape({
  partyId: text(),
  firstName: text(),
  lastName: text(),
  email: text(),
  company: text(),
  address1: text(),
  address2: text(),
  zipPostalCode: text(),
  city: text(),
  country: text(),
  phoneNumber: text(),
  isPrimary: boolean(),
})
export const Commerce_Address2 = Commerce_Address

/** A way to deliver. */
export const Commerce_ShippingO = camelShape({
  name: text(),
  description: text(),
  productType: text(),
  cost: decimal(),
  ExternalId: text(),
  ShippingOptionType: text(),
})

/** The lines of one kind, which are delivered together. */
export const Commerce_CartLineG = camelShape({
  productType: text(),
  lines: list(ProductBasket_Line),
  availableShippingMethods: list(Commerce_ShippingO),
  selectedShippingMethodId: text(),
  selectedAdress: record(Commerce_Address),
  SelectedEmail: text(),
  SelectedMobilePhoneNumber: text(),
})

export const Commerce_ShippingI = shape({
  externalId: text(),
  name: text(),
  shippingMethodID: text(),
  shippingProviderID: text(),
  partyID: text(),
  electronicDeliveryEmail: text(),
  electronicDeliveryEmailContent: text(),
  phoneNumber: text(),
  isSplitShipping: boolean(),
  value: decimal(),
  valuePreorder: decimal(),
  productDefinition: text(),
})

export const Commerce_PaymentIn = shape({
  paymentType: text(),
  pspReference: text(),
  maskedNumber: text(),
  entity: text(),
  reference: text(),
  validUntil: dateTime(),
  amount: decimal(),
  tolvikPaymentMethodCode: text(),
  navPaymentMethodCode: text(),
  vat: text(),
})

export const PaymentOptionItem = camelShape({
  Id: text(),
  PaymentType: text(),
  Name: text(),
  Logo: text(),
  TolvikPaymentMethodCode: text(),
  NavPaymentMethodCode: text(),
  AdyenPaymentName: text(),
})

export const Commerce_CheckoutC = shape({
  lineGroups: list(Commerce_CartLineG),
  paymentOptions: list(PaymentOptionItem),
  totalAmount: decimal(),
})

export const Commerce_CartItem2 = shape({
  productId: text(),
  variantId: text(),
  quantity: integer(),
  amount: decimal(),
})

export const Commerce_OrderData = shape({
  items: list(Commerce_CartItem2),
  shippingInfo: list(Commerce_ShippingI),
  addresses: list(Commerce_Address2),
  paymentInfo: list(Commerce_PaymentIn),
  adjustments: list(Commerce_CartAdju2),
})

/** A payment by card. */
export const Commerce_Input_Cre = shape({
  paymentMethodID: text(),
  pspReference: text(),
  maskedNumber: text(),
  amount: decimal(),
})

export const Commerce_Input_Pay = shape({ paymentMethodID: text(), pspReference: text(), amount: decimal() })

/** A payment at a cash machine. */
export const Commerce_Input_Ref = shape({
  paymentMethodID: text(),
  pspReference: text(),
  entity: text(),
  reference: text(),
  amount: decimal(),
  validUntil: dateTime(),
})

export const Commerce_Input_Sub = shape({
  userEmail: text(),
  creditCardPayment: record(Commerce_Input_Cre),
  paypalPayment: record(Commerce_Input_Pay),
  refMBPayment: record(Commerce_Input_Ref),
  billingAddress: record(Commerce_Input_Par),
  vat: text(),
})

export const Commerce_Input_Sh2 = shape({
  shippingMethodID: text(),
  electronicDeliveryEmail: text(),
  deliveryPhoneNumber: text(),
  isSplitShipping: boolean(),
  address: record(Commerce_Input_Par),
})

export const Commerce_Input_Shi = shape({ shippingMethods: list(Commerce_Input_Sh2) })

/** A country that the store delivers to. */
export const Common_Country = shape({ code: text(), name: text(), tolvikCountryCode: integer() })

export const Commerce_Coupon = shape({
  id: text(),
  userId: text(),
  email: text(),
  name: text(),
  code: text(),
  validUntil: dateTime(),
})

export const ApiV_Commerce_CouponList = shape({ coupons: list(Commerce_Coupon) })
