import { convertMoneyToNumber, type Money } from '../../domain/money.ts'
import { LINE_ITEM_SHIPPING_FEE, LINE_ITEM_UNITS, type LineItem, quantityOf } from '../../domain/records/lineItems.ts'
import type { Listing } from '../../domain/records/records.ts'
import { reportError } from './crash'
import { type AdsDetails, sendAds, sendAdsPurchase, sendUsage } from './measure'

/** What the log operations read of an order's attributes. */
interface Priced {
  readonly lineItems?: readonly LineItem[]
  readonly payinTotal?: Money | null
}
interface ShippingRate {
  readonly object_id: string
  readonly servicelevel?: { readonly token?: string }
}

/** Whoever logs goes on as if nothing had happened, whatever is wrong with the event. */
const guarded =
  <Input extends readonly unknown[]>(log: (...input: Input) => void) =>
  (...input: Input) => {
    try {
      log(...input)
    } catch (error) {
      reportError(error)
    }
  }

const lineOf = (lineItems: readonly LineItem[] = [], code: string) => lineItems.find(line => line.code === code)

const variegations: Record<string, string> = { yes: 'variegated', no: 'non-variegated', reverted: 'reverted' }
const hybrids: Record<string, string> = { yes: 'hybrid', no: 'non-hybrid' }

/** What was bought, as Firebase's shop reports want it. */
function itemOf({ lineItems }: Priced, { id, title, price, publicData }: Listing) {
  const units = lineOf(lineItems, LINE_ITEM_UNITS)
  return {
    item_name: title,
    item_id: id.uuid,
    item_category: publicData.genus,
    item_category2: publicData.species,
    item_category3: publicData.plantType,
    item_category4: variegations[String(publicData.variegation)] ?? 'n/a',
    item_category5: hybrids[String(publicData.hybrid)] ?? 'n/a',
    quantity: units ? quantityOf(units) : 0,
    price: convertMoneyToNumber((units?.unitPrice ?? price)!),
  }
}

interface Purchase {
  readonly amount: number
  readonly currency: string
  readonly params: AdsDetails & { readonly transactionId: string }
}
export const logPurchase = guarded(
  ({ amount, currency, params }: Purchase, order: Priced & { readonly providerId: string }, listing: Listing) => {
    const shipping = lineOf(order.lineItems, LINE_ITEM_SHIPPING_FEE)
    sendUsage('purchase', {
      value: amount,
      currency,
      transaction_id: params.transactionId,
      ...(shipping && { shipping: convertMoneyToNumber(shipping.lineTotal) }),
      items: [itemOf(order, listing)],
    })
    const { importedRecently, rooted, tradeName } = listing.publicData
    sendUsage('addl_order_data', {
      imported_recently: importedRecently,
      rooted,
      trade_name: tradeName,
      seller_id: order.providerId,
    })
    sendAdsPurchase(amount, currency, params)
  },
)

export const logSelectShipping = guarded(
  (
    order: Priced,
    listing: Listing,
    { shippingRateId }: { readonly shippingRateId?: string },
    rates: readonly ShippingRate[],
  ) => {
    const shipping = lineOf(order.lineItems, LINE_ITEM_SHIPPING_FEE)
    const rate = rates.find(({ object_id }) => object_id === shippingRateId)
    sendUsage('add_shipping_info', {
      value: shipping ? convertMoneyToNumber(shipping.lineTotal) : 0,
      currency: order.payinTotal?.currency ?? 'USD',
      shipping_tier: rate?.servicelevel?.token || 'seller_organized_shipping',
      items: [itemOf(order, listing)],
    })
  },
)

export const logAddPaymentMethod = guarded((order: Priced, listing: Listing) =>
  sendUsage('add_payment_info', {
    ...(order.payinTotal && { value: convertMoneyToNumber(order.payinTotal) }),
    currency: order.payinTotal?.currency ?? 'USD',
    payment_type: 'Credit Card',
    items: [itemOf(order, listing)],
  }),
)

const logAdding = (event: 'add_to_cart' | 'add_to_wishlist') =>
  guarded((listingId: string, contentType: string, price: Money) => {
    sendUsage(event, { listingId })
    sendAds(
      `fb_mobile_${event}`,
      { fb_content_type: contentType, fb_content_id: listingId, fb_currency: price.currency },
      convertMoneyToNumber(price),
    )
  })
export const logAddToCart = logAdding('add_to_cart')
export const logAddToWishlist = logAdding('add_to_wishlist')

export const logPublishListing = guarded((listingId: string) => {
  sendUsage('publish_listing', { listingId })
  sendAds('fb_mobile_create_listing', { listingId })
})

export const logCreateDraftListing = guarded((listingId: string) => sendUsage('create_draft_listing', { listingId }))

export const logPublishInvoice = guarded((listingId: string) => sendUsage('fql_create_invoice', { listingId }))

/** Who registered stays with us: neither service may be told names or addresses. */
export const logRegisterUser = guarded(() => {
  sendUsage('Register')
  sendAds('fb_mobile_complete_registration', { fb_registration_method: 'Email' })
})

export const logSearch = guarded((contentType: string, text: string, success: 0 | 1) => {
  sendAds('fb_mobile_search', { fb_content_type: contentType, fb_search_string: text, fb_success: success })
  sendUsage('fql_search', { key: text, content: contentType })
})

export const logClickAdFeed = guarded((title: string, type: string, orientation: 'horizontal' | 'vertical') =>
  sendUsage('fql_click_ad_feed', { title, type, orientation }),
)

export const logSimilarListing = guarded((listingId: string) =>
  sendUsage('listing_pressOneSimilarListing', { listingId }),
)

export const logPartnerSection = guarded((partner: string) => sendUsage('fql_click_partner', { partner }))

/** By its id: the title may call the person by name. */
export const logOpenNotification = guarded((id: string) => sendUsage('fql_notification_open', { fcm_message_id: id }))

export const logAddToFavoriteGenuses = guarded((genuses: readonly string[]) =>
  genuses.forEach(genus => sendUsage(`add_to_favorite_genuses_${genus}`)),
)

export const logScreenView = guarded((name: string) => {
  sendUsage('screen_view', { screen_name: name, screen_class: name })
  sendUsage(`Page_${name}`)
})
