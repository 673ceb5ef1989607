import type { Page } from '@playwright/test'
import { createClient } from '../services/testing.ts'
import type { Figure } from './figure.ts'
import { phonePage, slowDown } from './phonePage.ts'

/** Below this many, one more or less is chance. */
const least = 5

async function openFeed(section?: string) {
  const { app, page } = await phonePage()
  const { signIn, cookie } = createClient(app)
  await signIn('iris')
  // The session is kept as the own backend gets it.
  const keep = ([name = '', value = '']: string[]) => localStorage.setItem(name, decodeURIComponent(value))
  await page.addInitScript(keep, cookie().split('='))
  await page.goto(app)
  const hearts = page.getByRole('switch', { name: /^My Favorites/ })
  await hearts.first().waitFor()
  // A link keeps what the app has read.
  const open = (detail: string) => void dispatchEvent(new CustomEvent('fernquill:link', { detail }))
  if (section) await page.evaluate(open, `/components/${section}`)
  await page.waitForTimeout(1000)
  await slowDown(page)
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

const scrolling = (section?: string) => {
  const scrollOnce = async (page: Page) => {
    const dropped = await page.evaluate(scroll)
    // Back at the top, it draws the first ones again.
    await page.waitForTimeout(500)
    return dropped
  }
  const open = async () => {
    const page = await openFeed(section)
    // The first time, the pictures come and more plants are read.
    await scrollOnce(page)
    return page
  }
  let opened: Promise<Page> | undefined
  return async () => Math.max(await scrollOnce(await (opened ??= open())), least)
}

export const scrollFeed: Figure = {
  name: 'Feed: frames left out in 2 s, beside its pictures',
  unit: '',
  limit: 1.5,
  ours: scrolling(),
  reference: scrolling('Scrolling'),
}
