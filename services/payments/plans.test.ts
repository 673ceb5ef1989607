// @vitest-environment node
import { expect, test } from 'vitest'
import { createBackend, createClient } from '../testing.ts'
import { testServer } from '../testServer.ts'

const server = testServer()

const enter = async (username: string) => {
  const { client, signIn, cookie } = createClient(server.url)
  await signIn(username)
  return {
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
  return { status: response.status, ...((await response.json()) as { url?: string }) }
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

test('a one-time id opens its own page only, sells once, and not for long', async () => {
  const { ask, plan } = await enter('iris')
  const wish = { planId: 'starterPlan', isAnnually: false }
  const [first, second, third] = [await ask('checkout', wish), await ask('checkout', wish), await ask('checkout', wish)]
  expect((await press(first.url.replace('/checkout', '/portal'), { planId: 'premiumPlan' })).status).toBe(410)
  expect((await press(`${first.url}x`)).status).toBe(410)
  expect(await plan()).toEqual({ isPaid: false })

  expect((await press(first.url)).status).toBe(200)
  expect((await press(first.url)).status).toBe(410)
  expect((await fetch(first.url)).status).toBe(410)
  // Another device had the checkout open, too.
  expect((await press(second.url)).status).toBe(409)
  await server.control('POST', 'clock', { advance: 7_200_000 })
  expect((await press(third.url)).status).toBe(410)

  const log = JSON.stringify(await server.control('GET', 'requests'))
  expect(log).not.toContain(new URL(first.url).searchParams.get('token'))
})
