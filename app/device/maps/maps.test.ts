/*
 * Checks the look-ups of `maps.ts` with `fetch` and `navigator` stubbed, so no request leaves the
 * machine. A test chooses the provider's reply with `answering` and the device's position with
 * `standAt`, then compares the result, the requested address in `asked`, or both.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { findPlaces, getCurrentLocation, getZipByGeoCoordinates } from './maps.ts'

const asked = vi.fn<(url: string) => void>()
const answering = (body: unknown) =>
  vi.stubGlobal('fetch', async (url: string) => {
    asked(url)
    return { ok: true, json: async () => body }
  })
const standAt = (coords?: { latitude: number; longitude: number }) =>
  vi.stubGlobal('navigator', {
    geolocation: {
      getCurrentPosition: (found: (position: object) => void, refused: () => void) =>
        coords ? found({ coords }) : refused(),
    },
  })

// `asked` is shared by the tests, and removing the stubs does not empty it: without this, the
// checks that nothing was requested would see calls of earlier tests.
beforeEach(() => asked.mockClear())
afterEach(() => vi.unstubAllGlobals())

/**
 * Its postal code component is a trap: a look-up that took the first result, not the one that is
 * itself a postal area, would return 'no'.
 */
const house = { types: ['street_address'], address_components: [{ types: ['postal_code'], long_name: 'no' }] }
const area = { types: ['postal_code'], address_components: [{ types: ['postal_code'], long_name: '78701' }] }

test.each([
  ['of the postal area', { results: [house, area] }, '78701'],
  ['that nobody knows', { results: [house] }, undefined],
  ['of an answer without results', {}, undefined],
  ['of an empty answer', null, null],
])('the postal code %s', async (_, answer, zip) => {
  answering(answer)
  expect(await getZipByGeoCoordinates(-97.7, 30.2)).toBe(zip)
  // The function takes longitude first, but the request must name latitude first.
  expect(asked).toHaveBeenCalledWith(expect.stringMatching(/\/maps\/api\/geocode\/json\?address=30\.2,-97\.7&key=\w+$/))
})

test('no postal code is looked up without a position', async () => {
  expect(await getZipByGeoCoordinates(0, 51.5)).toBeUndefined()
  expect(asked).not.toHaveBeenCalled()
})

// Unlike the postal code, the location takes the first result of whatever type, so `house` wins
// over `area`.
test.each([
  ['the first place there', { results: [house, area] }, house],
  ['an empty record where nothing is known', { results: [] }, {}],
  ['nothing for an empty answer', null, null],
])('the current location is %s', async (_, answer, place) => {
  standAt({ latitude: 30.2, longitude: -97.7 })
  answering(answer)
  expect(await getCurrentLocation()).toEqual(place)
})

test('a device that does not tell its position sends no request', async () => {
  standAt()
  expect(await getCurrentLocation()).toBeNull()
  expect(asked).not.toHaveBeenCalled()
})

test('what is typed reaches the provider whole', async () => {
  answering({})
  expect(await findPlaces('5 Rue & Cie', 'en')).toEqual([])
  // An unescaped & would end the input after "Rue" and turn the rest into another parameter.
  expect(asked.mock.lastCall?.[0]).toContain('/place/autocomplete/json?input=5%20Rue%20%26%20Cie&language=en&key=')
})
