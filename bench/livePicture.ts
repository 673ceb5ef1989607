import type { Locator } from '@playwright/test'
import { findShow, openShow } from '../e2e/live/show.ts'
import { barePage } from './barePage.ts'
import type { Figure } from './figure.ts'
import { signedIn } from './phonePage.ts'

/** Runs in the page: milliseconds from the next press until a video has shown a picture. */
const untilSeen = () =>
  new Promise<number>(resolve => {
    const begin = () => {
      const begun = performance.now()
      const look = () => {
        const video = document.querySelector('video')
        if (video) video.requestVideoFrameCallback(now => resolve(now - begun))
        else requestAnimationFrame(look)
      }
      look()
    }
    addEventListener('click', begin, { capture: true, once: true })
  })

/** The host is on air already; each time, somebody else opens the app and then the show. */
const opening = (host: () => Promise<unknown>, findButton: () => Promise<Locator>) => {
  let onAir: Promise<unknown> | undefined
  return async () => {
    await (onAir ??= host())
    const button = await findButton()
    const page = button.page()
    // What the app still does at its start is not part of it.
    await page.waitForTimeout(1000)
    const seen = page.evaluate(untilSeen)
    await button.tap()
    const taken = await seen
    await page.context().close()
    return taken
  }
}

const show = 'show-soon'

async function host() {
  const { page, control } = await signedIn('holly')
  await control.put('listing', { publicData: { liveDate: '-1m' } }, show)
  await openShow(page, control, show, 'host')
}
async function viewer() {
  const { page, control } = await signedIn('moss')
  return findShow(page, control, show)
}

export const livePicture: Figure = {
  name: 'Show: open to its first picture, beside a bare call',
  unit: 'ms',
  limit: 1.5,
  ours: opening(host, viewer),
  reference: opening(
    () => barePage('host'),
    async () => (await barePage('viewer')).getByRole('button'),
  ),
}
