import type { Place } from '../records.ts'
import { places } from './places.ts'

/** An address as the app keeps it. */
export interface Address {
  readonly name: string
  readonly phone: string
  readonly street1: string
  readonly street2: string
  readonly city: string
  readonly state: string
  readonly zip: string
  readonly country: string
  readonly address: string
  readonly origin?: { readonly _sdkType: 'LatLng'; readonly lat: number; readonly lng: number }
}

/** An address in one line, as maps write it. */
export const lineOf = ({ street, city, state, zip, country, hidesZip }: Place) =>
  `${street.join(' ')}, ${city}, ${[state[0], !hidesZip && zip].filter(Boolean).join(' ')}, ${country[1]}`

export const addressAt = (placeId: string, name: string, phone: string): Address => {
  const place = places.find(({ id }) => id === placeId)
  if (!place) throw new Error(`No place is called ${placeId}.`)
  return {
    name,
    phone,
    street1: place.street.join(' '),
    street2: '',
    city: place.city,
    state: place.state[0],
    zip: place.zip,
    country: place.country[0],
    address: lineOf(place),
    origin: { _sdkType: 'LatLng', lat: place.lat, lng: place.lng },
  }
}
