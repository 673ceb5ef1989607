import type { Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { signedIn, slowDown } from './phonePage.ts'

/** Below this many, one more or less is chance. */
const least = 5

type Open = () => Promise<Page>

async function openFeed() {
  const { page } = await signedIn('iris')
  await page.goto('/')
  await page
    .getByRole('switch', { name: /^My Favorites/ })
    .first()
    .waitFor()
  return page
}

const conversations = 100

/** The inbox of somebody who has written about many plants. */
async function openInbox() {
  const { page, control } = await signedIn('iris')
  const { listings } = await control.names()
  const plants = Object.keys(listings).filter(name => name.startsWith('monstera-'))
  if ((await control.data('messages')).length < conversations)
    for (let place = 0; place < conversations; place++) {
      const order = `talk-${place}`
      await control.put('order', { customer: 'iris', listing: plants[place % plants.length], at: `-${place}h` }, order)
      await control.put('message', { order, sender: 'iris', createdAt: `-${place}h` })
    }
  await page.goto('/')
  await page.getByRole('tab', { name: 'Messages' }).tap()
  await page
    .getByRole('button', { name: /Monstera/ })
    .first()
    .waitFor()
  return page
}

/** Runs in the page: scrolls the longest list as a finger does, and counts the frames that were left out meanwhile. */
const scroll = () =>
  new Promise<number>(resolve => {
    const frame = 1000 / 60
    const distance = 4000
    const perMs = 2
    const hidden = ({ scrollHeight, clientHeight }: Element) => scrollHeight - clientHeight
    const [list] = [...document.querySelectorAll('div')]
      .filter(one => !one.closest('[inert]') && /auto|scroll/.test(getComputedStyle(one).overflowY))
      .toSorted((a, b) => hidden(b) - hidden(a))
    let begun = 0
    let last = 0
    let dropped = 0
    const go = (now: number) => {
      begun ||= now
      if (last) dropped += Math.round((now - last) / frame) - 1
      last = now
      const way = (now - begun) * perMs
      list!.scrollTop = way < distance ? way : 0
      if (way < distance) requestAnimationFrame(go)
      else resolve(dropped)
    }
    requestAnimationFrame(go)
  })

const scrolling = (open: Open, section?: string) => {
  const scrollOnce = async (page: Page) => {
    const dropped = await page.evaluate(scroll)
    // Back at the top, it draws the first ones again.
    await page.waitForTimeout(500)
    return dropped
  }
  const prepare = async () => {
    const page = await open()
    // The first time, the pictures come and more is read.
    await scrollOnce(page)
    if (section) {
      // A link keeps what the app has read.
      const follow = (detail: string) => void dispatchEvent(new CustomEvent('fernquill:link', { detail }))
      await page.evaluate(follow, `/components/${section}`)
      await page.waitForTimeout(1000)
    }
    await slowDown(page)
    await scrollOnce(page)
    return page
  }
  let opened: Promise<Page> | undefined
  return async () => Math.max(await scrollOnce(await (opened ??= prepare())), least)
}

const figure = (name: string, open: Open, section: string): Figure => ({
  name,
  unit: '',
  limit: 1.5,
  ours: scrolling(open),
  reference: scrolling(open, section),
})

export const scrollFeed = figure('Feed: frames left out in 2 s, beside its pictures', openFeed, 'Scrolling')
export const scrollInbox = figure('Inbox: frames left out in 2 s, beside a bare list', openInbox, 'ScrollingInbox')
