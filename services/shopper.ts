import { idText } from './codec.ts'
import { type TestDocument, createBackend, createClient } from './testing.ts'

interface Intent {
  readonly stripePaymentIntentId: string
  readonly stripePaymentIntentClientSecret: string
}

export interface ProviderAnswer {
  readonly code: number
  readonly id: string
  readonly status?: string
  readonly card?: object
  readonly payment_method?: string | null
  readonly error?: { readonly code?: string; readonly decline_code?: string; readonly message?: string }
  readonly last_payment_error?: { readonly decline_code?: string; readonly message: string } | null
  readonly next_action?: { readonly redirect_to_url: { readonly url: string } }
}

/** Asks the payment provider as the app does. */
export const askProvider = async (
  url: string,
  path: string,
  form: Record<string, string>,
  method = 'POST',
): Promise<ProviderAnswer> => {
  const headers = { Authorization: 'Bearer pk_local' }
  const body = new URLSearchParams(form)
  const address = `${url}/services/payments/v1/${path}`
  const response = await (method === 'GET'
    ? fetch(`${address}?${body}`, { headers })
    : fetch(address, { method, headers, body }))
  return { code: response.status, ...((await response.json()) as Omit<ProviderAnswer, 'code'>) }
}

export const home = {
  name: 'Noah Kim',
  phone: '+12025550100',
  street1: '1 Main Street',
  city: 'Brooklyn',
  state: 'NY',
  zip: '11201',
  country: 'US',
}
export const canada = { ...home, state: 'ON', country: 'CA' }

interface Purchase {
  /** An order to pay, in place of a new one. */
  readonly id?: string
  readonly listingId?: string
  readonly rate?: string | null
  readonly amount?: unknown
  readonly to?: object
  readonly quantity?: number
  readonly transition?: string
  readonly isPreview?: boolean
  readonly more?: object
  /** What the order is to keep beside the address. */
  readonly kept?: object
}

/** Somebody who buys, by the same requests as the app. */
export const createShopper = async (url: string, username: string) => {
  const { client, signIn, cookie } = createClient(url)
  await signIn(username)
  const ask = (path: string, body: object) => createBackend(url)(path, body, cookie())

  const requestPayment = async (purchase: Purchase) => {
    const { id, listingId, rate = 'usps_priority', amount = '12.50', to = home, quantity = 1, more, kept } = purchase
    const { transition = 'request-payment', isPreview = false } = purchase
    const params = {
      ...(listingId && { listingId }),
      stockReservationQuantity: quantity,
      ...(transition === 'request-payment-sync' && { paymentMethodTypes: ['klarna'] }),
      protectedData: { ...kept, platform: 'android', shippingAddressTo: to, shippingRateId: rate },
    }
    const { status, data, message } = await ask(id ? 'transition-privileged' : 'initiate-privileged', {
      isSpeculative: isPreview,
      rateAmount: amount,
      bodyParams: {
        ...(id ? { id } : { processAlias: 'flex-product-default-process/release-1' }),
        transition: `transition/${transition}`,
        params,
      },
      queryParams: { include: ['booking', 'provider', 'listing.images'], expand: true },
      ...more,
    })
    if (status !== 200) return { status, message }
    const { attributes, id: orderId } = (data as TestDocument).data
    const intent: Intent | undefined = attributes.protectedData.stripePaymentIntents?.default
    return { status, id: idText(orderId)!, attributes, intent }
  }

  const confirm = (intent: Intent | undefined, form: Record<string, string> = { payment_method: 'pm_iris' }) =>
    askProvider(url, `payment_intents/${intent!.stripePaymentIntentId}/confirm`, {
      client_secret: intent!.stripePaymentIntentClientSecret,
      ...form,
    })

  const take = (id: string | undefined, name: string) =>
    client.transactions.transition({ id, transition: `transition/${name}`, params: {} }, { expand: true })

  return { client, ask, requestPayment, confirm, take }
}
