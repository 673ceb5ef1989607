/*
 * Checks how the app recovers when answers to its first requests get lost. Two tables feed two
 * test bodies: in one, the page's clock runs and the content must come without a press; in the
 * other, a timer, a regained connection and a press must each cause a new request at once. The
 * clock is installed before the page opens, and failures are set before that too, so that the very
 * first request is hit.
 */
import { expect, test } from './app.ts'
import { button } from './buyer.ts'

const queries = '/services/marketplace/v1/api/listings/query'
const person = '*current_user/show'

for (const [what, path, username, address, found] of [
  ["a visitor's home page", queries, undefined, '/', /^Philodendron Spiritus Sancti/],
  ['a search', queries, undefined, '/marketplace?pub_type=sell', /^Monstera/],
  ['the feed', queries, 'iris', '/', /\$\d/],
  ['a feed whose owner is not known yet', person, 'iris', '/', /\$\d/],
] as const)
  test(`${what} comes by itself after lost answers, and until then nothing flickers`, async ({
    page,
    control,
    signedInAs,
  }) => {
    // With a clock of its own, the page's waiting times between tries pass at once, and none
    // passes unasked.
    await page.clock.install()
    if (username) await signedInAs(username)
    // Far more failures than the test can use up, so nothing recovers before mend().
    await control.fail({ path, drop: 'before', times: 99 })
    await page.goto(address)
    const again = button(page, 'Try again').first()
    await expect(again).toBeVisible()
    // Keeps hold of this very element, not of whatever matches later. If the message were taken
    // away and drawn again between tries, this one would no longer be connected.
    const shown = await again.elementHandle()
    const asked = async () => (await control.requests(path)).length
    // Runs three seconds, then five, and wants at least one new request in each stretch.
    for (const seconds of [3, 5]) {
      const before = await asked()
      await page.clock.runFor(seconds * 1000)
      await expect.poll(asked).toBeGreaterThan(before)
    }
    expect(await shown?.evaluate(element => element.isConnected)).toBe(true)
    await control.mend()
    await page.clock.runFor(15_000)
    await expect(button(page, found).first()).toBeVisible()
    await expect(again).toHaveCount(0)
  })

for (const [what, path, username] of [
  ['home page', queries, undefined],
  ['feed whose owner is not known yet', person, 'iris'],
] as const)
  test(`a ${what} is asked for at once by whoever is back or presses, though another try still hangs`, async ({
    page,
    control,
    signedInAs,
  }) => {
    // Browsers hold back a request while the same one is on its way.
    let asked = 0
    // Counted as the page issues them. The star is cut off because includes() takes it literally:
    // '*current_user/show' becomes 'current_user/show'.
    page.on('request', request => {
      if (request.url().includes(path.replace('*', ''))) asked += 1
    })
    await page.clock.install()
    if (username) await signedInAs(username)
    await control.fail({ path, drop: 'before', times: 99 })
    await page.goto('/')
    const again = button(page, 'Try again')
    await expect(again.first()).toBeVisible()
    // Lost answers are exchanged for held ones: from now on a try neither fails nor ends, and the
    // next one must not wait for it.
    await control.mend()
    await control.fail({ path, held: true, times: 99 })
    const more = async (act: () => Promise<unknown>) => {
      const before = asked
      await act()
      await expect.poll(() => asked).toBeGreaterThan(before)
    }
    await more(() => page.clock.runFor(3000))
    await more(() => page.evaluate(() => void dispatchEvent(new Event('online'))))
    await more(() => again.first().tap())
    // The press takes the message away although its request still hangs.
    await expect(again).toHaveCount(0)
  })
