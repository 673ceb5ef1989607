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
    await page.clock.install()
    if (username) await signedInAs(username)
    await control.fail({ path, drop: 'before', times: 99 })
    await page.goto(address)
    const again = button(page, 'Try again').first()
    await expect(again).toBeVisible()
    const shown = await again.elementHandle()
    const asked = async () => (await control.requests(path)).length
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
