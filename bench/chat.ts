import { expect, type Page } from '@playwright/test'
import { longTalk } from '../app/screens/Gallery/longTalk.ts'
import { keepSession } from '../e2e/keepSession.ts'
import { controlOf } from '../services/controlOf.ts'
import type { Figure } from './figure.ts'
import { gallery, phonePage, slowDown } from './phonePage.ts'
import { countDrawn, listen } from './redrawn.ts'

const order = 'order-purchased'

async function writeMuch(app: string) {
  const control = controlOf(app)
  for (const [place, content] of longTalk.entries()) {
    const values = { order, sender: place % 2 ? 'iris' : 'fern', content, createdAt: `-${longTalk.length - place}m` }
    await control.put('message', values)
  }
}
let written: Promise<void> | undefined

/** The inbox of somebody who has exchanged a hundred messages about an order. */
async function openInbox(prepare: (page: Page) => Promise<unknown>) {
  const { app, page } = await phonePage()
  await (written ??= writeMuch(app))
  await keepSession(page, app, 'iris')
  await prepare(page)
  await page.goto(app)
  await page.getByRole('tab', { name: 'Messages' }).tap()
  return page
}
const row = (page: Page) => page.getByRole('button', { name: 'Syngonium Pink Splash' })

/** Runs in the page: milliseconds from the next tap until this text has come to rest on the screen. */
const untilAtRest = (text: string) =>
  new Promise<number>(resolve => {
    const frame = () => new Promise(requestAnimationFrame)
    // A slow phone leaves out frames: then a text stands still on its way, too.
    const rest = 200
    const begin = async () => {
      const begun = performance.now()
      let last = { top: NaN, at: begun }
      for (;;) {
        const found = [...document.querySelectorAll('div')].findLast(one => one.textContent === text)
        const { top = NaN, bottom = NaN } = found?.getBoundingClientRect() ?? {}
        const now = performance.now()
        if (top !== last.top) last = { top, at: now }
        else if (now - last.at > rest && top >= 0 && bottom <= innerHeight) return resolve(last.at - begun)
        await frame()
      }
    }
    addEventListener('click', () => void begin(), { capture: true, once: true })
  })

const opening = (open: () => Promise<Page>, button: (page: Page) => ReturnType<typeof row>, text: string) => {
  let opened: Promise<Page> | undefined
  return async () => {
    const page = await (opened ??= open())
    await button(page).waitFor()
    const drawn = page.evaluate(untilAtRest, text)
    await button(page).tap()
    const taken = await drawn
    // What the page reads and draws later belongs to it, not to the next one.
    await page.waitForTimeout(1500)
    await page.goBack()
    await page.waitForTimeout(800)
    return taken
  }
}

/** From the tap on a row of the inbox until its last message rests in its place. Both slide in alike. */
export const openChat: Figure = {
  name: 'Chat: open 100 messages, beside a bare list',
  unit: 'ms',
  limit: 2,
  ours: opening(() => openInbox(slowDown), row, longTalk.at(-1)!),
  reference: opening(
    () => gallery('Opening'),
    page => page.getByRole('button', { name: 'Only the texts' }),
    longTalk[0]!,
  ),
}

async function openWatched() {
  const page = await openInbox(page => page.addInitScript(listen))
  const whenOpened = await countDrawn(page, async () => {
    await row(page).tap()
    await page.getByText(longTalk.at(-1)!, { exact: true }).waitFor()
  })
  return { whenOpened, field: page.getByRole('textbox', { name: 'Your message...' }) }
}
let watched: ReturnType<typeof openWatched> | undefined

async function drawnForKey() {
  const { field } = await (watched ??= openWatched())
  await field.focus()
  return countDrawn(field.page(), async () => {
    await field.page().keyboard.press('M')
    await expect(field).toHaveValue('M')
  })
}

export const redrawnMessages: Figure = {
  name: 'Chat: messages drawn for one key, and to open it',
  unit: '',
  limit: 0,
  isSteady: true,
  ours: drawnForKey,
  reference: async () => (await (watched ??= openWatched())).whenOpened,
}
