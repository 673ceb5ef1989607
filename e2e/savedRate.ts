import { home } from '../services/shopper.ts'
import type { Control } from './app.ts'

/** Somebody has chosen how a plant is to be sent, as one does before a bid or an offer. */
export async function saveRate(control: Control, username: string, plant: string, other = {}) {
  const { listings } = await control.names()
  const rate = { id: 'usps_priority', amount: '12.50', isDomesticShipping: true, shippingAddressTo: home, ...other }
  await control.put('user', { protectedData: { shippingRatesByListing: { [listings[plant]!]: rate } } }, username)
}
