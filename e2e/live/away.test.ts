import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { openOver } from '../buyer.ts'
import { press } from '../seller.ts'
import { listenIn, present } from './seenAndHeard.ts'
import { hasLeft, hostAway, openShow, part, watching } from './show.ts'

const show = 'show-on-air'

test('a host on another screen is neither seen nor heard, and comes back as silent as they were', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const iris = await beside('iris')
  await Promise.all([host, iris].map(listenIn))
  await openShow(host, control, show, 'host')
  await openShow(iris, control, show)
  await present([iris, 1, 1])
  const microphone = host.getByRole('switch', { name: 'Microphone' })
  await press(host, 'More')
  await microphone.click()
  await present([iris, 1, 0])
  await host.keyboard.press('Escape')

  await openOver(host, 'Information', { title: 'Something else' })
  await expect(hostAway(iris)).toBeVisible()
  await host.goBack()
  await expect(hostAway(iris)).toHaveCount(0)
  await present([iris, 1, 0])

  // The room is opened anew when its channel keeps failing.
  const { listings } = await control.names()
  await part(host, 'Chat').evaluate(room => void (room.dataset.isFirst = 'yes'))
  await expect(async () => {
    await control.channelError(listings[show]!)
    await expect(part(host, 'Chat')).not.toHaveAttribute('data-is-first', 'yes', { timeout: 2000 })
  }).toPass()
  await press(host, 'More')
  await expect(microphone).not.toBeChecked()
  await present([iris, 1, 0])
  await microphone.click()
  await present([iris, 1, 1])
})

test('viewers end a show whose host stays away, but not one that they cannot reach themselves', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  const { users } = await control.names()
  await signedInAs('holly')
  const iris = await beside('iris')
  await iris.clock.install()
  await openShow(host, control, show, 'host')
  await openShow(iris, control, show)
  const pass = async (minutes: number) => {
    await control.advance(minutes * 60_000)
    await iris.clock.fastForward(minutes * 60_000)
  }
  const lose = async (page: Page, userId = '') => {
    await page.context().setOffline(true)
    await control.cutOff(userId)
    await press(page, 'OK')
  }

  await lose(iris, users.iris)
  await pass(6)
  await expect(hostAway(iris)).toHaveCount(0)
  await iris.context().setOffline(false)
  await expect(watching(iris, 2)).toBeVisible()

  for (const minutes of [4, 6]) {
    await lose(host, users.holly)
    await expect(hostAway(iris)).toBeVisible()
    await expect(iris.getByRole('timer')).toHaveText(/^(5MINUTES0|4MINUTES5\d)SECONDS$/)
    await pass(minutes)
    if (minutes > 5) break
    await expect(iris.getByRole('timer')).toHaveText(/^[01]MINUTES?\d+SECONDS$/)
    await host.context().setOffline(false)
    await expect(hostAway(iris)).toHaveCount(0)
  }
  await hasLeft(iris)
})
