import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'
import type { Phone } from './played/phone.ts'

/** Android says by itself what a live region shows. */
const heardOn = ({ device, views }: Phone) =>
  (isAndroid
    ? [...views.shown()].filter(({ props }) => props.accessibilityLiveRegion === 'polite').map(views.textOf)
    : device.said
  ).join()

test('what goes wrong is said to those who do not see it, but not for all fields of a form at once', async ({
  openPhone,
}) => {
  const iris = openPhone()
  const heard = () => heardOn(iris.phone)
  await iris.press('Messages')
  await iris.press('Sign In')
  await iris.press('Sign In')
  await iris.sees('You need to add a password.')
  if (!isAndroid) expect(heard()).toBe('')
  await iris.type('Your email address', 'iris')
  await expect.poll(heard).toContain('A valid email address is required')
  await iris.type('Your email address', 'iris@fernquill.test')
  await iris.type('Password', 'leaf')
  await iris.press('Sign In')
  await expect
    .poll(heard)
    .toContain('The email and password you entered did not match our records. Please double-check and try again.')
})

test('a buyer hears that somebody bids more, and that a message was not sent', async ({ openPhone, control }) => {
  const { listings, orders, users } = await control.names()
  const [rival, mine] = [users.noah, users.iris].map((id, place) => ({ amount: 4000 - 100 * place, bidder: { id } }))
  await control.put('listing', { metadata: { bidHistory: [rival, mine] } }, 'auction-running')
  const iris = openPhone({ storage: await sessionOf('iris') })
  const heard = () => heardOn(iris.phone)
  await iris.sees('My Feed')
  iris.opens('BidListing', { listingId: listings['auction-running'] })
  await expect.poll(heard).toContain('someone had a higher maximum bid')

  iris.opens('Messenger', { txId: orders['order-purchased'] })
  await iris.sees('Could you add a heat pack?')
  await control.fail({ path: '*messages/send', status: 400 })
  await iris.type('Your message...', 'Is it on its way?')
  await iris.press('Send message')
  await expect.poll(heard).toContain('Not sent')
})

test('which hour was chosen for a show is said, too', async ({ openPhone }) => {
  const holly = openPhone({ storage: await sessionOf('holly') })
  const chosen = () =>
    [...holly.phone.views.shown()].flatMap(({ props }) => {
      const { selected } = (props.accessibilityState ?? {}) as { selected?: boolean }
      return selected ? [props.accessibilityLabel] : []
    })
  await holly.sees('My Feed')
  holly.opens('ScheduleNewLive')
  await holly.press(/^Date/)
  await holly.press(/day, /)
  const before = chosen()
  await holly.press('9 PM, Primetime')
  await expect.poll(chosen).toEqual([...before, '9 PM, Primetime'])
})

test('photos over the whole screen turn by buttons, which say what they led to', async ({ openPhone, control }) => {
  const { listings } = await control.names()
  const iris = openPhone({ link: `fernquill.me://l/${listings['pink-princess']}` })
  await iris.press(/photo 1 of 4$/)
  await iris.press('Next photo')
  await expect.poll(() => heardOn(iris.phone)).toContain('Photo 2 of 4')
})
