// @vitest-environment node
import { expect, test } from 'vitest'
import { testServer } from './testServer.ts'

const server = testServer()
const ask = async (path: string) => (await fetch(`${server.url}/services/maps/maps/api/${path}`)).json()

test('a position is known by the nearest house and by its postal area', async () => {
  const { results } = await ask('geocode/json?address=30.2,-97.7&key=k')
  const names = (types: string) =>
    results.map((place: TestPlace) => place.address_components.find(one => one.types.includes(types))?.long_name)
  expect(results[0].formatted_address).toBe('905 Congress Avenue, Austin, TX, United States')
  expect(names('postal_code')).toEqual([undefined, '78701'])
  expect(names('locality')).toEqual(['Austin', 'Austin'])
})

test('what is typed finds the addresses that contain it, and their details', async () => {
  const { predictions } = await ask('place/autocomplete/json?input=ontario%20&key=k')
  expect(predictions).toEqual([])
  const found = (await ask('place/autocomplete/json?input=MAPLE&key=k')).predictions
  expect(found).toEqual([
    { description: '214 Maple Street, Brooklyn, NY 11225, United States', place_id: expect.any(String) },
  ])
  for (const name of ['place_id', 'placeid']) {
    const { result } = await ask(`place/details/json?${name}=${found[0].place_id}`)
    expect(result.formatted_address).toBe(found[0].description)
  }
  expect(await ask('place/details/json?place_id=nowhere')).toEqual({ status: 'NOT_FOUND' })
})

interface TestPlace {
  address_components: { types: string[]; long_name: string }[]
}
