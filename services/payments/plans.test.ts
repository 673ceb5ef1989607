// @vitest-environment node
import { expect, test } from 'vitest'
import { createBackend, createClient } from '../testing.ts'
import { testServer } from '../testServer.ts'

const server = testServer()

const enter = async (username: string) => {
  const { client, signIn, cookie } = createClient(server.url)
  await signIn(username)
  return {
    client,
    /** Asks for the address of a hosted page. */
    ask: async (session: 'checkout' | 'portal', body: object) => {
      const { status, data } = await createBackend(server.url)(`membership/${session}-session`, body, cookie())
      return { status, url: (data as { session: { url: string } } | undefined)?.session.url ?? '' }
    },
    plan: async () => {
      const { privateData, metadata } = (await client.currentUser.show()).data.data.attributes.profile
      const { verified, starter, international, canUploadOutdoorUs } = metadata
      const { membershipPlanId: id, stripeCustomerId } = privateData
      return { id, isPaid: Boolean(stripeCustomerId), verified, starter, international, canUploadOutdoorUs }
    },
  }
}

const press = async (url: string, form: Record<string, string> = {}) => {
  const response = await fetch(url, { method: 'POST', body: new URLSearchParams(form) })
  return { status: response.status, ...((await response.json()) as { url?: string; error?: object }) }
}

test('a plan is bought, changed and cancelled on the hosted pages', async () => {
  const { ask, plan } = await enter('sage')
  const { url } = await ask('checkout', { planId: 'internationalSellerPlan', isAnnually: true })
  expect(await (await fetch(url)).text()).toContain('$479.88 <small>per year')
  expect(await press(url)).toEqual({ status: 200, url: `${server.url}/membership-success` })
  expect(await plan()).toEqual({
    id: 'internationalSellerPlan',
    isPaid: true,
    international: true,
    canUploadOutdoorUs: true,
  })

  const portal = await ask('portal', { isSubscriptionUpdate: true })
  expect(await press(portal.url, { planId: 'freePlan' })).toMatchObject({ status: 400 })
  expect(await press(portal.url, { planId: 'starterPlan', billed: 'monthly' })).toEqual({
    status: 200,
    url: server.url,
  })
  expect(await plan()).toEqual({ id: 'starterPlan', isPaid: true, starter: true })

  const last = await ask('portal', { isSubscriptionUpdate: false })
  expect(await (await fetch(last.url)).text()).toContain('$9.99 per month')
  await press(last.url, { planId: 'none' })
  expect(await plan()).toEqual({ isPaid: false })
})

test.each([
  ['iris', 'checkout', { planId: 'goldPlan', isAnnually: true }, 400],
  ['iris', 'checkout', { planId: 'freePlan', isAnnually: true }, 400],
  ['rowan', 'checkout', { planId: 'starterPlan', isAnnually: true }, 409],
  ['iris', 'portal', { isSubscriptionUpdate: false }, 409],
] as const)('%s gets no page: %s %j', async (username, session, body, status) => {
  const { ask } = await enter(username)
  expect(await ask(session, body)).toEqual({ status, url: '' })
})

test('a card without money buys nothing until another one is kept', async () => {
  const { client, ask, plan } = await enter('iris')
  const keep = async (number: string) => {
    const headers = { Authorization: 'Bearer pk_local' }
    const body = new URLSearchParams({ 'card[number]': number })
    const card = await fetch(`${server.url}/services/payments/v1/payment_methods`, { method: 'POST', headers, body })
    const { id: stripePaymentMethodId } = (await card.json()) as { id: string }
    await client.stripeCustomer.addPaymentMethod({ stripePaymentMethodId })
  }
  await keep('4000000000000341')
  const { url } = await ask('checkout', { planId: 'starterPlan', isAnnually: true })
  expect(await press(url)).toMatchObject({ status: 402, error: { message: 'Your card was declined.' } })
  expect(await plan()).toEqual({ isPaid: false })
  await keep('5555555555554444')
  expect((await press(url)).status).toBe(200)
  expect(await plan()).toMatchObject({ id: 'starterPlan' })
})

test('nobody writes a plan into the own profile, or out of it', async () => {
  const plans = { membershipPlanId: 'premiumPlan', stripeCustomerId: 'cus_1' }
  const visitor = createClient(server.url).client
  const person = { email: 'new@fernquill.test', password: 'leaf-and-root', privateData: { ...plans, badge: 1 } }
  const { data } = await visitor.currentUser.create(person, { expand: true })
  expect(data.data.attributes.profile.privateData).toEqual({ badge: 1 })

  const [buyer, member] = [await enter('iris'), await enter('fern')]
  await buyer.client.currentUser.updateProfile({ privateData: plans })
  expect(await buyer.plan()).toEqual({ isPaid: false })
  await member.client.currentUser.updateProfile({ privateData: { ...plans, stripeCustomerId: null } })
  expect(await member.plan()).toMatchObject({ id: 'starterPlan', isPaid: true })
})

test('whoever has paid is told so again when the answer got lost, and pays no second time', async () => {
  const { ask, plan } = await enter('iris')
  const { url } = await ask('checkout', { planId: 'starterPlan', isAnnually: false })
  await server.control('POST', 'fail', { method: 'POST', path: '/services/payments/pages/checkout', drop: 'after' })
  await expect(press(url)).rejects.toThrow()
  const paid = { status: 200, url: `${server.url}/membership-success` }
  expect(await press(url)).toEqual(paid)
  await press((await ask('portal', {})).url, { planId: 'none' })
  expect(await press(url)).toEqual(paid)
  expect(await plan()).toEqual({ isPaid: false })
})

test('a one-time id opens its own page only, sells once, and not for long', async () => {
  const { ask, plan } = await enter('iris')
  const wish = { planId: 'starterPlan', isAnnually: false }
  const [first, second, third] = [await ask('checkout', wish), await ask('checkout', wish), await ask('checkout', wish)]
  expect((await press(first.url.replace('/checkout', '/portal'), { planId: 'premiumPlan' })).status).toBe(410)
  expect((await press(`${first.url}x`)).status).toBe(410)
  expect(await plan()).toEqual({ isPaid: false })

  expect((await press(first.url)).status).toBe(200)
  expect((await press(first.url, { planId: 'premiumPlan' })).status).toBe(410)
  expect((await fetch(first.url)).status).toBe(410)
  // Another device had the checkout open, too.
  expect((await press(second.url)).status).toBe(409)
  await server.control('POST', 'clock', { advance: 7_200_000 })
  expect((await press(third.url)).status).toBe(410)

  const log = JSON.stringify(await server.control('GET', 'requests'))
  expect(log).not.toContain(new URL(first.url).searchParams.get('token'))
})
