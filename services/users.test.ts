// @vitest-environment node
import { expect, test } from 'vitest'
import { createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server

test('the current user comes with what the app asks for, and nothing more', async () => {
  const { client, signIn } = createClient(server.url)
  await signIn('iris')
  const { data } = await client.currentUser.show({
    include: ['profileImage', 'stripeAccount', 'stripeCustomer.defaultPaymentMethod'],
    'fields.image': ['variants.square-small'],
  })
  const { attributes, relationships } = data.data
  expect(attributes).toMatchObject({ email: 'iris@fernquill.test', emailVerified: true, stripeConnected: false })
  expect(attributes.createdAt).toBeInstanceOf(Date)
  expect(attributes.profile.protectedData.address).toMatchObject({ country: 'US', phone: '+1 (202) 555-0143' })
  expect(attributes.profile.privateData.genusesFollowed).toEqual(['monstera', 'anthurium'])
  expect(relationships.stripeAccount).toEqual({ data: null })

  const [image, customer, card] = ['image', 'stripeCustomer', 'stripePaymentMethod'].map(type =>
    data.included.find(one => one.type === type),
  )
  expect(Object.keys(image!.attributes.variants)).toEqual(['square-small'])
  expect(image!.attributes.variants['square-small'].url).toMatch(`${server.url}/services/marketplace/v1/images/`)
  expect(customer!.relationships.defaultPaymentMethod!.data.id).toEqual(card!.id)
  expect(card!.attributes.card).toEqual({ brand: 'visa', last4Digits: '4242' })
})

test('a profile changes key by key, and metadata never', async () => {
  const { client, signIn } = createClient(server.url)
  await signIn('iris')
  const change = {
    bio: 'Window sills only.',
    firstName: undefined,
    publicData: { likedListings: ['a'], paymentMethodVerified: null },
    privateData: { badge: 0 },
    metadata: { verified: true },
  }
  const short = await client.currentUser.updateProfile(change)
  expect(Object.keys(short.data.data)).toEqual(['id', 'type'])

  const { data } = await client.currentUser.updateProfile({ privateData: { badge: 2 } }, { expand: true })
  const { profile } = data.data.attributes
  expect(profile).toMatchObject({ bio: 'Window sills only.', firstName: 'Iris', metadata: { username: 'iris' } })
  expect(profile.publicData).toMatchObject({ likedListings: ['a'], followed: [expect.any(String)] })
  expect(profile.publicData).not.toHaveProperty('paymentMethodVerified')
  expect(profile.privateData).toMatchObject({ badge: 2, genusesFollowed: ['monstera', 'anthurium'] })
  expect(profile.metadata).not.toHaveProperty('verified')
})

test('others see no private or protected data, and listings follow their seller', async () => {
  const { client } = createClient(server.url)
  const { users } = (await control('GET', 'names')) as { users: Record<string, string> }
  const { data } = await client.users.show({ id: users.rowan, include: ['profileImage'] })
  expect(data.data.attributes.profile.publicData.followers).toHaveLength(10)
  expect(data.data.attributes.profile).not.toHaveProperty('privateData')
  expect(data.data.attributes.profile).not.toHaveProperty('protectedData')
  await expect(client.users.show({ id: 'nobody' })).rejects.toMatchObject({ status: 404 })

  await control('POST', 'put', { kind: 'user', id: 'rowan', values: { metadata: { verified: null, starter: true } } })
  const sales = await client.listings.query({ authorId: users.rowan, meta_starter: true, meta_verified: false })
  expect(sales.data.meta.totalItems).toBe(14)
})

test.each([
  ['rowan', { charges_enabled: true, capabilities: { klarna_payments: 'active' }, default_currency: 'usd' }],
  ['clay', { charges_enabled: false, capabilities: { transfers: 'inactive' } }],
  ['iris', undefined],
])('the payout account of %s', async (username, account) => {
  const { client, signIn } = createClient(server.url)
  await signIn(username)
  const answer = client.stripeAccount.fetch({})
  if (account) expect((await answer).data.data.attributes.stripeAccountData).toMatchObject(account)
  else await expect(answer).rejects.toMatchObject({ status: 404 })
})

test('reviews of a seller come newest first with their authors', async () => {
  const { client } = createClient(server.url)
  const { users } = (await control('GET', 'names')) as { users: Record<string, string> }
  const { data } = await client.reviews.query({ subject_id: users.rowan, state: 'public', include: ['author'] })
  expect(data.data.map(({ attributes }) => attributes.rating)).toEqual([5, 5, 4])
  expect(data.included).toHaveLength(3)
})
