/** A place as the maps provider describes it, found by its position or by its id. */
export interface Place {
  readonly formatted_address?: string
  readonly types?: readonly string[]
  readonly address_components?: readonly PlaceComponent[]
  readonly geometry?: { readonly location?: { readonly lat: number; readonly lng: number } }
}
interface PlaceComponent {
  readonly long_name: string
  readonly short_name: string
  readonly types?: readonly string[]
}

/** What an address field writes. Forms keep more beside it: `street2`, `name`, `phone`. */
export interface AddressValue {
  /** The marketplace takes it as a position. */
  readonly origin?: { readonly _sdkType: 'LatLng'; readonly lat: number; readonly lng: number }
  readonly address?: string
  readonly city?: string | null
  readonly country?: string
  readonly state?: string
  readonly street1?: string
  readonly zip?: string
}

/** What together says which place it is. */
export const placeKeys: readonly string[] = ['address', 'street1', 'city', 'state', 'zip', 'country', 'origin']

/** The record of a form with another place in it, or none; its name, phone and second line stay. */
export const withPlace = (record: AddressValue | undefined, place: AddressValue): AddressValue =>
  Object.fromEntries([
    ...Object.entries(record ?? {}).filter(([key]) => !placeKeys.includes(key)),
    ...Object.entries(place).filter(([key]) => placeKeys.includes(key)),
  ])

export const getAddressComponent = ({ address_components = [] }: Place, type: string): Partial<PlaceComponent> =>
  address_components.find(({ types }) => types?.includes(type)) ?? {}

const cityTypes = ['locality', 'postal_town', 'sublocality', 'neighborhood']

/** The name that people write in the address, which is not always that of the municipality. */
const cityOf = ({ address_components = [], formatted_address = '' }: Place) =>
  address_components.find(
    ({ types, long_name }) => types?.some(type => cityTypes.includes(type)) && formatted_address.includes(long_name),
  )?.long_name ?? null

export function addressOf(place: Place) {
  const part = (type: string) => getAddressComponent(place, type)
  const location = place.geometry?.location
  return {
    origin: location && ({ _sdkType: 'LatLng', lat: location.lat, lng: location.lng } as const),
    address: place.formatted_address,
    city: cityOf(place),
    country: part('country').short_name,
    state: part('administrative_area_level_1').short_name,
    street1: [part('street_number').long_name, part('route').long_name].filter(Boolean).join(' '),
    zip: part('postal_code').long_name,
  } satisfies AddressValue
}
