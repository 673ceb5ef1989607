import { type AddressValue, addressOf, getAddressComponent, type Place } from '../../domain/place.ts'
import { within } from '../../domain/within.ts'
import { settings } from '../../settings.ts'
import { getGeolocationCurrentPosition } from './position'

export interface PlaceSuggestion {
  readonly description: string
  readonly place_id: string
}

interface Answer {
  readonly results?: readonly Place[]
  readonly predictions?: readonly PlaceSuggestion[]
  readonly result?: Place
}

/** Whoever waits for it is filling in a form. */
const PATIENCE = 10_000

const ask = (path: string, query: string) =>
  within(
    PATIENCE,
    fetch(`${settings.mapsBaseUrl}/maps/api/${path}/json?${query}&key=${settings.googleMapsApiKey}`).then(response => {
      if (!response.ok) throw new Error(`The maps provider answered ${response.status}`)
      return response.json() as Promise<Answer | null>
    }),
  )

const placesAt = async (lat: number, lng: number) => {
  const answer = await ask('geocode', `address=${lat},${lng}`)
  return answer && (answer.results ?? [])
}

/** Where an address lies that somebody has typed. */
export async function findPosition(line: string): Promise<AddressValue['origin']> {
  const [place] = (await ask('geocode', `address=${encodeURIComponent(line)}`))?.results ?? []
  return place && addressOf(place).origin
}

/** Where the device is; null when nobody can tell. */
export async function getCurrentLocation(): Promise<Place | null> {
  const { latitude, longitude } = await getGeolocationCurrentPosition()
  if (latitude === undefined || longitude === undefined) return null
  const places = await placesAt(latitude, longitude)
  return places && (places[0] ?? {})
}

/** Longitude first. */
export async function getZipByGeoCoordinates(lng?: number, lat?: number): Promise<string | null | undefined> {
  if (!lng || !lat) return undefined
  const places = await placesAt(lat, lng)
  return (
    places &&
    getAddressComponent(places.find(({ types }) => types?.includes('postal_code')) ?? {}, 'postal_code').long_name
  )
}

export const findPlaces = async (typed: string, language: string) =>
  (await ask('place/autocomplete', `input=${encodeURIComponent(typed)}&language=${language}`))?.predictions ?? []

/** The place behind a suggestion. */
export const fetchPlace = async ({ place_id }: PlaceSuggestion, language: string) =>
  (await ask('place/details', `place_id=${encodeURIComponent(place_id)}&language=${language}&types=address`))?.result

/** The address of a place. Some are known without their postal code; when its look-up fails, the form asks for it. */
export async function fetchAddress(place: Place): Promise<AddressValue> {
  const address = addressOf(place)
  const { lng, lat } = address.origin ?? {}
  const zip = address.zip ?? (await getZipByGeoCoordinates(lng, lat).catch(() => undefined))
  return { ...address, zip: zip ?? undefined }
}
