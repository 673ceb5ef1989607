// @vitest-environment node
import { request } from 'node:http'
import { expect, test } from 'vitest'
import type { LoggedRequest } from './control/requests.ts'
import { createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server

test('an ordered fault hits the requests it names, once, in their own format', async () => {
  const { client } = createClient(server.url)
  const query = (genus: string) => client.listings.query({ pub_genus: genus, perPage: 1 }).then(({ status }) => status)
  await control('POST', 'fail', { method: 'GET', path: '*/listings/query', match: 'hoyas', skip: 1, status: 500 })

  expect(await query('hoyas')).toBe(200)
  expect(await query('monstera')).toBe(200)
  await expect(query('hoyas')).rejects.toMatchObject({ status: 500, data: { errors: [{ status: 500 }] } })
  expect(await query('hoyas')).toBe(200)

  await control('POST', 'fail', { path: '/api/fees', drop: 'after' })
  await expect(fetch(`${server.url}/api/fees`)).rejects.toThrow()
  expect((await fetch(`${server.url}/api/fees`)).status).toBe(200)

  await control('POST', 'fail', { path: '/api/fees', held: true })
  const slow = fetch(`${server.url}/api/fees`)
  await control('POST', 'put', { kind: 'fees', values: { initialFee: 9 } })
  await control('POST', 'release')
  expect(await (await slow).text()).toContain('"~:initialFee",9')

  await control('POST', 'fail', { path: '/api/fees', status: 503, times: 5 })
  await control('DELETE', 'fail')
  expect((await fetch(`${server.url}/api/fees`)).status).toBe(200)
})

test('moving the clock closes the auctions that end on the way, and every answer shows the new time', async () => {
  const { client } = createClient(server.url)
  const open = async () =>
    (await client.listings.query({ pub_type: 'auction', pub_closedAuction: false, pub_isPrivate: false })).data.data
  expect(await open()).toHaveLength(2)

  const { now } = (await control('POST', 'clock', { advance: 3_600_000 })) as { now: string }
  expect((await open()).map(({ attributes }) => attributes.title)).toEqual(['Monstera Albo Half Moon 🌱'])
  const shown = Date.parse((await fetch(`${server.url}/api/fees`)).headers.get('Date')!)
  expect(Math.abs(shown - Date.parse(now))).toBeLessThan(2000)
  expect(Date.parse(now) - Date.now()).toBeGreaterThan(3_500_000)
})

test('the log tells what was sent, without secrets', async () => {
  const { client, signIn, session } = createClient(server.url)
  await signIn('iris')
  await client.currentUser.updateProfile({ privateData: { badge: 0 } })
  const log = (await control('GET', 'requests')) as LoggedRequest[]
  expect(log.map(({ method, path, status, user }) => [method, path.split('/').at(-1), status, user])).toEqual([
    ['POST', 'token', 200, undefined],
    ['POST', 'update_profile', 200, 'iris'],
  ])
  expect(log[1]!.body).toEqual({ privateData: { badge: 0 } })
  expect(log[0]!.body).toMatchObject({ username: 'iris@fernquill.test', password: '(hidden)' })
  expect(JSON.stringify(log)).not.toContain(session.token!.access_token)
  expect(await control('GET', `requests?after=${log[0]!.n}&path=*/update_profile`)).toHaveLength(1)
})

test('put makes sound records and changes seeded ones', async () => {
  const { client, signIn } = createClient(server.url)
  await control('POST', 'put', [
    { kind: 'user', id: 'juniper' },
    { kind: 'listing', id: 'gift', values: { author: 'juniper', price: 1200, createdAt: '-4d', stock: 7 } },
    { kind: 'review', values: { author: 'moss', subject: 'juniper' } },
    { kind: 'fees', values: { initialFee: 8 } },
    { kind: 'maintenance', values: { version: '1.0.0', target: { platform: 'ios' } } },
  ])
  await signIn('juniper')
  const { listings, users } = (await control('GET', 'names')) as Record<string, Record<string, string>>
  const reviews = await client.reviews.query({ subjectId: users!.juniper, include: ['author'] })
  expect(reviews.data.included[0]!.attributes.profile.displayName).toBe('Moss T')
  const { data } = await client.listings.show({ id: listings!.gift, include: ['images', 'currentStock', 'author'] })
  expect(data.data.attributes.publicData).toMatchObject({ currentAmount: 1200, hasStock: true, type: 'sell' })
  expect(data.included.map(({ type }) => type)).toEqual(['image', 'stock', 'user'])
  expect(Date.now() - data.data.attributes.createdAt).toBeGreaterThan(3.9 * 86_400_000)
  expect(await (await fetch(`${server.url}/api/fees`)).text()).toContain('"~:initialFee",8')

  const notices = async (platform: string) => {
    const query = `filters[version][$eq]=1.0.0&filters[target][platform][$eq]=${platform}`
    const response = await fetch(`${server.url}/services/cms/api/mobile-maintenances?${query}`)
    return ((await response.json()) as { data: unknown[] }).data.length
  }
  expect([await notices('ios'), await notices('android')]).toEqual([1, 0])

  await control('POST', 'reset', { seed: 'people' })
  expect((await client.listings.query()).data.data).toEqual([])
})

test('a list of records is put as a whole or not at all', async () => {
  const orders = [{ kind: 'user', id: 'juniper' }, { kind: 'spaceship' }]
  await expect(control('POST', 'put', orders)).rejects.toThrow('400')
  expect(((await control('GET', 'names')) as { users: object }).users).not.toHaveProperty('juniper')
})

test.each([
  ['a foreign page', { Origin: 'https://evil.example' }, 403],
  ['a foreign name for this machine', { Host: 'evil.example:3000' }, 403],
  ['a dev server on another port', { Origin: 'http://localhost:8081' }, 200],
])('control answers %s as it should', async (_, headers, status) => {
  const answered = await new Promise<number | undefined>((done, fail) => {
    request(`${server.url}/services/control/names`, { headers }, response => done(response.resume().statusCode))
      .on('error', fail)
      .end()
  })
  expect(answered).toBe(status)
})
