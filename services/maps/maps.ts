import { json } from '../http/answer.ts'
import { type Call, route } from '../http/router.ts'
import type { Place } from '../records.ts'
import { lineOf } from '../seed/addresses.ts'

const part = (types: string, long_name: string, short_name = long_name) => ({
  long_name,
  short_name,
  types: types.split(' '),
})

const areaOf = ({ city, state: [state, stateName], country: [country, countryName] }: Place) => [
  part('locality political', city),
  part('administrative_area_level_1 political', stateName, state),
  part('country political', countryName, country),
]

const houseAt = (place: Place) => ({
  place_id: place.id,
  types: ['street_address'],
  formatted_address: lineOf(place),
  address_components: [
    part('street_number', place.street[0]),
    part('route', place.street[1]),
    ...areaOf(place),
    ...(place.hidesZip ? [] : [part('postal_code', place.zip)]),
  ],
  geometry: { location: { lat: place.lat, lng: place.lng } },
})

/** A look-up by position also names the postal area. */
const postalAreaAt = (place: Place) => ({
  types: ['postal_code'],
  formatted_address: `${place.city}, ${place.state[0]} ${place.zip}, ${place.country[1]}`,
  address_components: [part('postal_code', place.zip), ...areaOf(place)],
  geometry: { location: { lat: place.lat, lng: place.lng } },
})

const placesOf = ({ services }: Call) => services.store.all('places')

export const mapRoutes = [
  route('GET', '/services/maps/maps/api/geocode/json', call => {
    const { address = '' } = call.query
    const [lat = NaN, lng = NaN] = address.split(',').map(Number)
    if (Number.isNaN(lat + lng)) {
      const found = placesOf(call).filter(({ city }) => address.includes(city))
      return json({ status: found.length > 0 ? 'OK' : 'ZERO_RESULTS', results: found.map(houseAt) })
    }
    const distance = (place: Place) => Math.hypot(place.lat - lat, place.lng - lng)
    const nearest = placesOf(call).toSorted((a, b) => distance(a) - distance(b))[0]
    return nearest
      ? json({ status: 'OK', results: [houseAt(nearest), postalAreaAt(nearest)] })
      : json({ status: 'ZERO_RESULTS', results: [] })
  }),
  route('GET', '/services/maps/maps/api/place/autocomplete/json', call => {
    const typed = (call.query.input ?? '').trim().toLowerCase()
    const found = placesOf(call).filter(place => lineOf(place).toLowerCase().includes(typed))
    const predictions = found.slice(0, 5).map(place => ({ description: lineOf(place), place_id: place.id }))
    return json({ status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS', predictions })
  }),
  route('GET', '/services/maps/maps/api/place/details/json', call => {
    const place = call.services.store.get('places', call.query.place_id ?? call.query.placeid ?? '')
    return place ? json({ status: 'OK', result: houseAt(place) }) : json({ status: 'NOT_FOUND' })
  }),
]
