// @vitest-environment node
import { expect, test } from 'vitest'
import { transit } from './codec.ts'
import { createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server

/**
 * Asks the own backend directly, past the client, so that the cookie can be left out or belong to
 * an ended session.
 */
const followed = (cookie?: string) =>
  fetch(`${server.url}/api/my-followed-users?`, { headers: cookie ? { 'X-Session-Cookie': cookie } : {} })

test('a visitor reads public data and is refused personal data', async () => {
  const { client, session } = createClient(server.url)
  expect((await client.marketplace.show()).data.data.attributes.name).toBe('Fernquill')
  expect(session.token).toMatchObject({ scope: 'public-read', token_type: 'bearer' })
  // A visitor holds a valid token without a user, hence 403 here and not 401.
  await expect(client.currentUser.show()).rejects.toMatchObject({
    status: 403,
    data: { errors: [{ code: 'forbidden', status: 403 }] },
  })
})

test('a wrong password opens no session', async () => {
  const { client, session } = createClient(server.url)
  const attempt = client.login({ username: 'iris@fernquill.test', password: 'leaf-and-stem' })
  await expect(attempt).rejects.toMatchObject({ status: 401 })
  expect(session.token).toBeUndefined()
})

test('a session outlives its access token, stays a user session, and ends with the log-out', async () => {
  const { client, session, signIn, cookie } = createClient(server.url)
  await signIn('iris')
  const first = session.token!
  // Two days outlast the access token, which lives 86,400 seconds, but not the refresh token with
  // its 180 days.
  await control('POST', 'clock', { advance: 2 * 86_400_000 })

  expect((await followed(cookie())).status).toBe(200)
  // The three calls start side by side with the same expired token, so each may renew the session.
  // Only the session counts here, so the last call is allowed to fail.
  await Promise.all([
    client.currentUser.show(),
    client.currentUser.show(),
    client.stripeAccount.fetch().catch(() => {}),
  ])
  expect(session.token).toMatchObject({ scope: 'user', refresh_token: first.refresh_token })
  expect(session.token!.access_token).not.toBe(first.access_token)

  // Taken before the log-out, so that the 401 below shows the tokens are gone on the server and
  // not just from the client.
  const kept = cookie()
  await client.logout()
  expect(session.token).toBeUndefined()
  expect((await followed(kept)).status).toBe(401)
})

test('the own backend tells who acts from the session alone', async () => {
  const refused = await followed()
  expect(refused.status).toBe(401)
  expect(await refused.json()).toEqual({
    status: 401,
    name: 'unauthorized',
    statusText: 'unauthorized',
    message: 'unauthorized',
  })

  const { signIn, cookie } = createClient(server.url)
  await signIn('clover')
  const query = 'sort=-pub_liveAt&page=1&per_page=100&include[0]=profileImage&fields.user[0]=profile.metadata'
  // This time the session travels as an ordinary `Cookie` header instead of `X-Session-Cookie`.
  const response = await fetch(`${server.url}/api/my-followed-users?${query}`, { headers: { Cookie: cookie() } })
  const { status, data } = transit.read(await response.text()) as { status: number; data: TestAnswer }
  expect(status).toBe(200)
  // Clover follows these two in the seed. Each profile may hold nothing but `metadata`, which
  // shows that `fields.user` was obeyed; their order is left open.
  expect(data.data.map(user => user.attributes.profile)).toEqual(
    expect.arrayContaining(['rowan', 'holly'].map(username => ({ metadata: expect.objectContaining({ username }) }))),
  )
  expect(data.included.map(image => image.type)).toEqual(['image', 'image'])
  expect(data.meta.totalItems).toBe(2)
})

interface TestAnswer {
  data: { attributes: { profile: unknown } }[]
  included: { type: string }[]
  meta: { totalItems: number }
}
