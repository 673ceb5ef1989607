import type { Data } from '../../app/domain/records/records.ts'
import { escapeHtml, htmlPage } from '../cms/html.ts'
import { page } from '../http/answer.ts'
import { notFound } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import { stateOf } from '../orders/process.ts'

const style = `
body { margin: 1.5rem auto; max-width: 24rem; padding: 0 1rem; font: 1rem/1.4 system-ui, sans-serif; color: #111 }
main { border: 2px solid; padding: 1rem }
h1 { margin: 0 0 1rem; font-size: 1.25rem }
h2 { margin: 0; font-size: .75rem; text-transform: uppercase }
address { margin: 0 0 1rem; font-style: normal; white-space: pre-line }
address.to { font-size: 1.375rem; font-weight: 600 }
.bars { height: 4.5rem; background: repeating-linear-gradient(90deg, #111 0 3px, #fff 3px 5px, #111 5px 6px, #fff 6px 11px) }
`

const linesOf = (address: unknown) => {
  const { name, street1, street2, city, state, zip, country } = (address ?? {}) as Data
  const lines = [name, street1, street2, [city, state, zip].filter(Boolean).join(' '), country]
  return escapeHtml(lines.filter(Boolean).join('\n'))
}

const orderOf = ({ services, parts }: Call) => {
  const order = services.store.get('orders', parts.id ?? '')
  if (!order?.metadata.shippingTransaction) throw notFound()
  return order
}

/** The label that sellers print, and where its parcel is. */
export const labelRoutes = [
  route('GET', '/services/media/labels/:id', call => {
    const { id, protectedData, metadata } = orderOf(call)
    // Who exports it takes it first.
    const exporter = metadata.isInternationalShipping && call.services.store.get('settings', 'intl-shipping-address')
    const content = `<main>
<h2>From</h2><address>${linesOf(protectedData.shippingAddressFrom)}</address>
<h2>To</h2><address class="to">${linesOf(exporter || protectedData.shippingAddressTo)}</address>
<div class="bars"></div><p>${id.slice(0, 13).toUpperCase()}</p>
</main>`
    return page(htmlPage('Shipping label', content, style))
  }),
  route('GET', '/services/media/parcels/:id', call => {
    const isOnItsWay = stateOf(orderOf(call)) !== 'purchased'
    const text = isOnItsWay ? 'The parcel is on its way.' : 'The label is printed. The parcel is not here yet.'
    return page(htmlPage('Your parcel', `<main><h1>Your parcel</h1><p>${text}</p></main>`, style))
  }),
]
