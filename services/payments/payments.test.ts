// @vitest-environment node
import { expect, test } from 'vitest'
import { transit } from '../codec.ts'
import { askProvider } from '../shopper.ts'
import { createClient } from '../testing.ts'
import { testServer } from '../testServer.ts'

const server = testServer()
const { control } = server

const ask = (path: string, form: Record<string, string>) => askProvider(server.url, path, form)

const press = async (url: string, form: Record<string, string> = {}) =>
  (await fetch(url, { method: 'POST', body: new URLSearchParams(form) })).json()

const bankAccount = (fields: Record<string, string> = {}) => {
  const all = { country: 'US', currency: 'USD', account_number: '000123456789', routing_number: '110000000', ...fields }
  return Object.fromEntries(Object.entries(all).map(([key, value]) => [`bank_account[${key}]`, value]))
}

test('a payout account is made from tokens, waits for its verification and gets another bank account', async () => {
  const { client, signIn, session } = createClient(server.url)
  await signIn('basil')
  await expect(client.stripeAccountLinks.create({})).rejects.toMatchObject({ status: 404 })

  const { id: accountToken } = await ask('tokens', { 'account[business_type]': 'individual' })
  const { id: bankAccountToken } = await ask('tokens', bankAccount())
  const wrong = client.stripeAccount.create({ accountToken, bankAccountToken: 'btok_none' })
  await expect(wrong).rejects.toMatchObject({ status: 400 })
  await client.stripeAccount.create({ accountToken, bankAccountToken, country: 'US' })
  await expect(client.stripeAccount.create({ accountToken })).rejects.toMatchObject({ status: 409 })
  const account = async () => (await client.stripeAccount.fetch()).data.data.attributes.stripeAccountData
  expect(await account()).toMatchObject({ charges_enabled: false, capabilities: { transfers: 'pending' } })
  expect((await client.currentUser.show()).data.data.attributes.stripeConnected).toBe(true)

  const link = await client.stripeAccountLinks.create({ successURL: server.url, failureURL: server.url })
  const { url } = link.data.data.attributes
  expect(await (await fetch(url)).text()).toContain('•••• 6789')
  expect(await press(url)).toEqual({ url: server.url })
  expect(await account()).toMatchObject({
    charges_enabled: true,
    payouts_enabled: true,
    capabilities: { card_payments: 'active', transfers: 'active', klarna_payments: 'active' },
    default_currency: 'usd',
  })

  const { id: next } = await ask('tokens', bankAccount({ country: 'CA', currency: 'CAD', routing_number: '' }))
  await client.stripeAccount.update({ bankAccountToken: next })
  await expect(client.stripeAccount.update({ bankAccountToken: next })).rejects.toMatchObject({ status: 400 })
  expect(await account()).toMatchObject({ charges_enabled: true, default_currency: 'cad' })

  const query = Object.entries(session.token!).map(([key, value]) => [`authToken[${key}]`, String(value)])
  const handOver = (path: string) =>
    `${server.url}/api/login-redirect?${new URLSearchParams([...query, ['path', path]])}`
  const page = await fetch(handOver('/account/payments'))
  expect(await page.text()).toContain('Change your bank account')
  expect(await press(page.url, { account_number: '000000000' })).toMatchObject({ error: { param: 'account_number' } })
  const form = { account_number: '000999994321', routing_number: '110000000' }
  expect(await press(page.url, form)).toEqual({ url: server.url })
  expect((await fetch(handOver('/account/other'))).status).toBe(404)
  expect((await fetch(`${server.url}/api/login-redirect?path=/account/payments`)).status).toBe(401)

  const kept = JSON.stringify([await control('GET', 'requests'), await control('GET', 'data/users')])
  expect(kept).toContain('4321')
  for (const secret of ['000123456789', '000999994321', '110000000', session.token!.access_token])
    expect(kept).not.toContain(secret)
})

test.each([
  [{ account_number: '000000000' }, 'account_number'],
  [{ account_number: '' }, 'account_number'],
  [{ routing_number: '12345678' }, 'routing_number'],
  [{ country: 'GB' }, 'routing_number'],
])('a bank account is refused for %j', async (fields, param) => {
  expect(await ask('tokens', bankAccount(fields))).toMatchObject({ code: 400, error: { param } })
})

const card = (number: string) => ({ type: 'card', 'card[number]': number, 'card[cvc]': '123' })

test('a card is saved, confirmed, replaced and deleted', async () => {
  const { client, signIn, cookie } = createClient(server.url)
  await signIn('noah')
  const whole = { include: ['defaultPaymentMethod'], expand: true }
  const saved = async (answer: ReturnType<typeof client.stripeCustomer.create>) =>
    (await answer).data.included?.map(({ attributes }) => attributes.card)

  const { id, card: shown } = await ask('payment_methods', card('4242 4242 4242 4242'))
  expect(shown).toEqual({ brand: 'visa', last4: '4242' })
  const first = { stripePaymentMethodId: id }
  await expect(client.stripeCustomer.addPaymentMethod(first, whole)).rejects.toMatchObject({ status: 404 })
  const visa = [{ brand: 'visa', last4Digits: '4242' }]
  expect(await saved(client.stripeCustomer.create(first, whole))).toEqual(visa)
  expect(await saved(client.stripeCustomer.addPaymentMethod(first, whole))).toEqual(visa)

  const answer = await fetch(`${server.url}/api/setup-intent`, { headers: { 'X-Session-Cookie': cookie() } })
  const { data } = transit.read(await answer.text()) as { data: { setupIntent: string } }
  const path = `setup_intents/${data.setupIntent.split('_secret_')[0]}/confirm`
  const confirmation = { client_secret: data.setupIntent, payment_method: id }
  expect(await ask(path, confirmation)).toMatchObject({ code: 200, status: 'succeeded' })
  expect(await ask(path, { ...confirmation, client_secret: 'none' })).toMatchObject({ code: 400 })

  const refused = await ask('payment_methods', card('4000000000000051'))
  await expect(client.stripeCustomer.addPaymentMethod({ stripePaymentMethodId: refused.id })).rejects.toMatchObject({
    status: 402,
  })
  expect(await ask(path, { ...confirmation, payment_method: refused.id })).toMatchObject({
    code: 402,
    error: { type: 'card_error', decline_code: 'do_not_honor', message: 'Your card was declined.' },
  })

  // This one is refused only when money is to be taken.
  const next = await ask('payment_methods', card('4000000000000341'))
  expect(await saved(client.stripeCustomer.addPaymentMethod({ stripePaymentMethodId: next.id }, whole))).toEqual([
    { brand: 'visa', last4Digits: '0341' },
  ])
  expect(await saved(client.stripeCustomer.deletePaymentMethod({}, whole))).toBeUndefined()
  // A card does not come back once its owner has taken it away.
  await expect(client.stripeCustomer.addPaymentMethod({ stripePaymentMethodId: next.id })).rejects.toMatchObject({
    status: 400,
  })
  expect(await ask('payment_methods', card('4242424242424241'))).toMatchObject({ code: 402 })
  expect(JSON.stringify(await control('GET', 'requests'))).not.toContain(data.setupIntent)
})
