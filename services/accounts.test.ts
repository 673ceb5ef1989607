// @vitest-environment node
import { readFile } from 'node:fs/promises'
import { expect, test } from 'vitest'
import { type Token, createBackend, createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server
const backend: ReturnType<typeof createBackend> = (...request) => createBackend(server.url)(...request)

const lily = { email: 'Lily@home.test', firstName: 'Lily', lastName: 'Moor', privateData: { language: 'en' } }

const seen = async (token: Token) => {
  const { client, session } = createClient(server.url)
  session.token = token
  const { data } = await client.currentUser.show({ include: ['profileImage'] })
  return data.data
}

test('an account made with a password signs in and takes a username that nobody else has', async () => {
  const { client, session, cookie } = createClient(server.url)
  const values = { ...lily, password: 'wet-moss-1', publicData: {}, protectedData: { country: 'US' } }
  await client.currentUser.create(values, { expand: true })
  await client.login({ username: 'lily@home.test', password: 'wet-moss-1' })

  expect((await backend('unused-username-discourse', { username: 'IRIS' })).data).toBe(false)
  expect((await backend('unused-username-discourse', { username: 'lily' })).data).toBe(true)
  expect(await backend('update-username', { username: 'Iris' }, cookie())).toMatchObject({
    status: 409,
    name: 'username-taken',
  })
  expect(await backend('update-username', { username: 'lily' })).toMatchObject({ status: 401 })
  expect((await backend('update-username', { username: 'lily' }, cookie())).status).toBe(200)

  const me = await seen(session.token!)
  expect(me.attributes).toMatchObject({
    email: 'Lily@home.test',
    profile: {
      displayName: 'Lily M',
      metadata: { username: 'lily' },
      protectedData: { country: 'US', username: 'lily' },
      privateData: { language: 'en' },
    },
  })
  expect(me.relationships.profileImage).toEqual({ data: null })
  expect((await backend('get-user-by-username', { username: 'LILY' })).data).toEqual({ userId: me.id.uuid })
  expect(await backend('get-user-by-username', { username: 'nobody' })).toMatchObject({ status: 404 })
})

test.each([
  ['a taken address', { email: 'IRIS@fernquill.test' }, 409, 'email-taken'],
  ['no address', { email: 'lily' }, 400, 'validation-invalid-params'],
  ['a short password', { password: 'moss' }, 400, 'validation-invalid-params'],
])('%s makes no account', async (_, wrong, status, code) => {
  const { client } = createClient(server.url)
  const attempt = client.currentUser.create({ ...lily, password: 'wet-moss-1', ...wrong })
  await expect(attempt).rejects.toMatchObject({ status, data: { errors: [{ code }] } })
})

test('Facebook: no account, its data, a new account, a session', async () => {
  const idpToken = 'facebook:lily@home.test:Lily:Moor'
  const login = () => backend('auth/mobile-login-with-idp', { idpId: 'facebook', idpClientId: '1', idpToken })
  expect((await login()).status).toBe(404)
  expect((await backend('auth/mobile-login-with-idp', { idpToken: 'forged' })).status).toBe(401)
  const { data } = await backend('auth/fb-user-data', { idpToken })
  expect(data).toEqual({ email: 'lily@home.test', first_name: 'Lily', last_name: 'Moor' })

  const { client } = createClient(server.url)
  const account = { ...lily, email: 'other@home.test', protectedData: { username: 'lily' } }
  await client.currentUser.createWithIdp({ idpId: 'facebook', idpClientId: '1', idpToken, ...account })
  const me = await seen((await login()).data)
  expect(me.attributes).toMatchObject({
    email: 'other@home.test',
    emailVerified: false,
    profile: { metadata: { username: 'lily' } },
  })
  // Nobody knows its password, not even by leaving it empty.
  await expect(client.login({ username: 'other@home.test', password: '' })).rejects.toMatchObject({ status: 401 })
})

test('Apple signs in and signs up only the person whom its token names', async () => {
  const user = { ...lily, userId: '001', idpToken: 'apple:001', username: 'lily', protectedData: { country: 'CA' } }
  const forged = { ...user, userId: '002' }
  expect((await backend('auth/apple-sign-in', { user })).status).toBe(404)
  expect((await backend('auth/create-user-with-apple', { user: forged })).status).toBe(401)
  const taken = { ...user, username: 'iris' }
  expect(await backend('auth/create-user-with-apple', { user: taken })).toMatchObject({ message: 'username-taken' })

  expect((await backend('auth/create-user-with-apple', { user })).status).toBe(200)
  expect((await backend('auth/apple-sign-in', { user: forged })).status).toBe(401)
  const { data } = await backend('auth/apple-sign-in', { user })
  expect((await seen((data as { loginData: Token }).loginData)).attributes.profile).toMatchObject({
    metadata: { username: 'lily' },
    protectedData: { country: 'CA' },
    privateData: { language: 'en' },
  })
})

test('e-mail and password change only with the password that holds', async () => {
  const { client, signIn } = createClient(server.url)
  await signIn('iris')
  const { changeEmail, changePassword } = client.currentUser
  const currentPassword = 'leaf-and-root'
  await expect(changeEmail({ email: 'i@home.test', currentPassword: 'guess' })).rejects.toMatchObject({ status: 403 })
  await expect(changeEmail({ email: 'rowan@fernquill.test', currentPassword })).rejects.toMatchObject({
    data: { errors: [{ code: 'email-taken' }] },
  })
  await changeEmail({ email: 'i@home.test', currentPassword })
  await expect(changePassword({ newPassword: 'wet-moss-1', currentPassword: 'guess' })).rejects.toMatchObject({
    status: 403,
  })
  await changePassword({ newPassword: 'wet-moss-1', currentPassword })

  const other = createClient(server.url).client
  await expect(other.login({ username: 'i@home.test', password: currentPassword })).rejects.toMatchObject({
    status: 401,
  })
  await other.login({ username: 'i@home.test', password: 'wet-moss-1' })
})

test('mails are kept to be read', async () => {
  const { client } = createClient(server.url)
  await client.passwordReset.request({ email: 'iris@fernquill.test' })
  await backend('mailchimp', { email: 'lily@home.test' })
  await expect(client.passwordReset.request({ email: 'nobody@home.test' })).rejects.toMatchObject({
    data: { errors: [{ code: 'email-not-found' }] },
  })
  expect(await control('GET', 'data/mails')).toMatchObject([
    { to: 'iris@fernquill.test', about: 'password-reset' },
    { to: 'lily@home.test', about: 'newsletter' },
  ])
})

test('following changes both sides, and again takes it back', async () => {
  const { signIn, session, cookie } = createClient(server.url)
  await signIn('iris')
  const { users } = (await control('GET', 'names')) as { users: Record<string, string> }
  const lists = async () => {
    const { client } = createClient(server.url)
    const { data } = await client.users.show({ id: users.sage })
    const mine = (await seen(session.token!)).attributes.profile.publicData.followed as string[]
    return [mine.includes(users.sage!), data.data.attributes.profile.publicData.followers.includes(users.iris)]
  }
  await backend('follow-user', { followedId: users.sage }, cookie())
  expect(await lists()).toEqual([true, true])
  await backend('follow-user', { followedId: users.sage }, cookie())
  expect(await lists()).toEqual([false, false])
  expect((await backend('follow-user', { followedId: users.iris }, cookie())).status).toBe(400)

  const badgesByUsers = { [users.rowan!]: 2, [users.sage!]: 1 }
  await control('POST', 'put', { kind: 'user', id: 'iris', values: { metadata: { badgesByUsers } } })
  await backend('reset-follow-badge', { followedId: users.rowan }, cookie())
  expect((await seen(session.token!)).attributes.profile.metadata.badgesByUsers).toEqual({ [users.sage!]: 1 })
})

test('an uploaded photo is served as it came and becomes a portrait', async () => {
  const { client, signIn, session } = createClient(server.url)
  await signIn('noah')
  const upload = (image: Blob) => {
    const body = new FormData()
    body.append('image', image, 'me.png')
    const headers = { Authorization: `Bearer ${session.token!.access_token}`, Accept: 'application/json' }
    const query = 'expand=true&fields.image=variants.listing-card'
    return fetch(`${server.url}/services/marketplace/v1/api/images/upload?${query}`, { method: 'POST', headers, body })
  }
  const photo = await readFile('app/assets/favicon.png')
  const { data } = (await (await upload(new Blob([new Uint8Array(photo)]))).json()) as {
    data: { id: string; attributes: { variants: Record<string, { url: string; width: number }> } }
  }
  const { url, width } = data.attributes.variants['listing-card']!
  expect(width).toBe(photo.readUInt32BE(16))
  const served = await fetch(url)
  expect(served.headers.get('Content-Type')).toBe('image/png')
  expect(Buffer.from(await served.arrayBuffer()).equals(photo)).toBe(true)

  await client.currentUser.updateProfile({ profileImageId: data.id })
  expect((await seen(session.token!)).relationships.profileImage!.data.id.uuid).toBe(data.id)

  expect((await upload(new Blob(['<svg/>']))).status).toBe(400)
  const large = await upload(new Blob([new Uint8Array(21 * 1024 * 1024)]))
  expect(large.status).toBe(413)
  expect(await large.json()).toMatchObject({ errors: [{ code: 'request-upload-over-limit' }] })
  // Node takes its time over so large a form.
}, 30_000)
