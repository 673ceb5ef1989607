import type { Locator, Page } from '@playwright/test'
import { home } from '../../services/shopper.ts'
import { type Control, drag, expect } from '../app.ts'
import { openByPush } from '../buyer.ts'
import { choosePhotos } from '../photos.ts'
import { agree, field, press } from '../seller.ts'

const ways = { viewer: 'Open as viewer', host: 'Open as host', practice: 'Practise as host' }

/** Plans a show in a moment, whose room can then be opened, and gives its id. */
export async function planShow(page: Page, title: string, minutes = 2) {
  await page.goto('/components/LiveShows')
  return fillShow(page, title, minutes)
}

/** The same where that page lies open already. */
export async function fillShow(page: Page, title: string, minutes = 2) {
  await field(page, 'Title').fill(title)
  await field(page, 'Minutes until it starts').fill(String(minutes))
  await press(page, 'Plan a show')
  await expect(field(page, 'Show')).not.toHaveValue('')
  return field(page, 'Show').inputValue()
}

/** What a host types into the form for a show. Without an `hour`, such as "9p" on its last day, it begins at once. */
export interface PlannedShow {
  name: string
  hour?: string
  photo?: string
}

export async function describeShow(page: Page, { name, hour, photo }: PlannedShow) {
  if (photo)
    await choosePhotos(page, [photo], async () => {
      await press(page, 'Add a photo')
      await press(page, 'Choose from library')
    })
  await field(page, 'Name your show').fill(name)
  if (hour) await chooseStart(page, hour)
  await agree(page)
}

/** On the last day that the calendar shows, or on another one, by its name there. */
export async function chooseStart(page: Page, hour: string, day: string | RegExp = /day, /) {
  await page.getByRole('button', { name: /^Date, / }).click()
  const sheet = page.getByRole('dialog', { name: 'Select a date' })
  await sheet.getByRole('button', { name: day, exact: true }).last().click()
  await sheet.getByText(hour, { exact: true }).click()
  await sheet.getByRole('button', { name: 'Schedule' }).click()
  await expect(sheet).toHaveCount(0)
}

export const isPlanned = (page: Page) => expect(page.getByRole('heading', { name: /^My lives$/i })).toBeInViewport()

/** Plans a show as hosts do, by its form, and gives its id; its host is then on the page of their shows. */
export async function scheduleShow(page: Page, control: Control, show: PlannedShow) {
  await openByPush(page, 'ScheduleNewLive')
  await describeShow(page, show)
  await press(page, 'Schedule')
  await isPlanned(page)
  const planned = (await control.data('listings')).filter(({ title }) => title === show.name)
  expect(planned).toHaveLength(1)
  return planned[0]!.id
}

/** Finds the button that opens the room of a show, by its id or its name among the seeds, for whoever is signed in here. */
export async function findShow(page: Page, control: Control, show: string, as: keyof typeof ways = 'viewer') {
  const { shows } = await control.names()
  await page.goto('/components/LiveShows')
  await field(page, 'Show').fill(shows[show] ?? show)
  return page.getByRole('button', { name: ways[as], exact: true })
}

export const askForShow = async (...asked: Parameters<typeof findShow>) => (await findShow(...asked)).click()

const closeSheet = (sheet: Locator, timeout?: number) => sheet.getByRole('button', { name: 'Close' }).click({ timeout })

/** What viewers are asked by itself before they can bid or buy, while nothing lies over it. */
const needs = (page: Page) =>
  page
    .getByRole('dialog', { name: /^(Your billing information|Select your shipping rate|Set your shipping address)$/ })
    .and(page.locator(':not([inert] *)'))

/** Somebody only watches, without anything to pay with. */
export const onlyWatch = (page: Page) =>
  // Whoever is shown out of the room meanwhile has nothing to close any more.
  page.addLocatorHandler(needs(page), sheet => closeSheet(sheet, 10_000).catch(() => {}))

/** The same, until they are in the room and hear what happens there. */
export async function openShow(...asked: Parameters<typeof askForShow>) {
  const [page] = asked
  await askForShow(...asked)
  await onlyWatch(page)
  // Benchmarks come by, too, and are given less time.
  await expect(watching(page)).toBeVisible({ timeout: 60_000 })
}

/** Tells how many are in the room, as soon as that is known. A sheet that opens by itself may lie over it. */
export const watching = (page: Page, many: number | string = '[1-9]\\d*') =>
  page.getByRole('button', { name: new RegExp(`^${many} watching$`), includeHidden: true })

/** Somebody has come into a room, whatever has opened over it since. */
export const hasEntered = (page: Page) => expect(watching(page)).toBeVisible()

/** Somebody is in no room any more, whatever lay over it. */
export const hasLeft = (page: Page) =>
  expect(page.getByRole('button', { name: /^\d+ watching$/, includeHidden: true })).toHaveCount(0)

/** Somebody leaves a room. A sheet that opens by itself can take the tap: then it is closed, and they tap again. */
export const leaveShow = (page: Page) =>
  expect(async () => {
    const leave = page.getByRole('button', { name: 'Leave the show', includeHidden: true })
    if (await leave.isVisible()) await leave.click()
    await expect(leave).toHaveCount(0, { timeout: 5000 })
  }).toPass()

/** Lets time pass, for the services and on a page whose clock is installed. */
export async function pass(page: Page, control: Control, ms: number) {
  await control.advance(ms)
  await page.clock.fastForward(ms)
}

/** The host ends the show, or a practice, which asks nothing. */
export async function finishShow(page: Page) {
  await press(page, 'More')
  const end = page.getByRole('dialog').getByRole('button', { name: /^End/ })
  const isPractice = (await end.getAttribute('aria-label')) === 'End practice'
  await end.click()
  if (!isPractice) await press(page, 'Yes')
}

/** What viewers see in place of the picture when the host has gone. */
export const hostAway = (page: Page) => page.getByText('Host stepped away and will be right back')

/** What tells a host that nobody sees them, and what that they are on air. */
export const practiceMark = (page: Page) => page.getByRole('button', { name: 'PRACTICE MODE', exact: true })
export const timeOnAir = (page: Page) => page.getByRole('button', { name: /^On air for/ })

/** Opens the menu on somebody, from the list of all who are there. */
export async function findPerson(page: Page, username: string) {
  await watching(page).click()
  await page.getByRole('button', { name: new RegExp(`^${username}`) }).click()
  return page.getByRole('dialog', { name: 'More about this person' })
}

/** Hosts and moderators decide about somebody by that menu. */
export async function decide(page: Page, username: string, decision: string) {
  const menu = await findPerson(page, username)
  await menu.getByRole('button', { name: decision }).click()
  await press(page, 'Yes')
  await expect(menu).toHaveCount(0)
  await page.keyboard.press('Escape')
}

type Part = 'On screen' | 'Chat'
/** One subject of the room, with what it says and its controls. */
export const part = (page: Page, name: Part) => page.getByRole('region', { name, exact: true })

export async function say(page: Page, text: string) {
  await typeLine(page, text)
  await press(page, 'Send message')
}

/** A sheet that opens by itself at that moment takes the focus, and the letters with it. */
export const typeLine = (page: Page, text: string) =>
  expect(async () => {
    const entry = field(page, 'Enter message...')
    await entry.fill(text)
    await expect(entry).toHaveValue(text, { timeout: 2000 })
  }).toPass()

/** A line of the chat, by who said it and what. */
export const line = (page: Page, displayName: string, text: string) =>
  part(page, 'Chat').getByRole('button', { name: new RegExp(`^${displayName} .*${text}`) })

/** The line that is pinned. */
export const pinnedLine = (page: Page) => part(page, 'Chat').getByRole('button', { name: /Pinned$/ })

/** The beginning of the note, at the top of the room. */
export const note = (page: Page, text: string) => page.getByRole('button', { name: new RegExp(`^Note .*${text}`) })

/** The host writes another note. */
export async function writeNote(page: Page, text: string) {
  await page.getByRole('button', { name: /^(Note|Add a note)/ }).click()
  await page.getByPlaceholder('Enter a note').fill(text)
  await press(page, 'Save')
}

interface NewPlant {
  name: string
  dollars: number
  /** An auction of so many seconds. */
  seconds?: number
  isPinned?: boolean
}

const plantSheet = (page: Page) => page.getByRole('dialog', { name: 'Add Plant' })

/** The host types a plant into the sheet that lies over the picture. */
export async function fillPlant(page: Page, { name, dollars, seconds }: NewPlant) {
  await expect(plantSheet(page)).toHaveCount(0)
  await press(page, 'Add Plant')
  await page.getByRole('radio', { name: seconds ? 'Auction' : 'Sell', exact: true }).click()
  await field(page, 'Plant Name').fill(name)
  await field(page, 'Price').fill(String(dollars))
  if (seconds) {
    const timer = `${Math.floor(seconds / 60) || ''}:${String(seconds % 60).padStart(2, '0')}`
    await page.getByRole('radio', { name: timer, exact: true }).click()
  }
}

/** The host adds a plant while the show goes on, and everybody sees it at once. */
export async function addPlant(page: Page, plant: NewPlant) {
  await fillPlant(page, plant)
  await press(page, (plant.isPinned ?? true) ? 'Add & pin' : 'Add')
}

/** The page on which the host prepares a show. */
export async function preparePlants(page: Page, control: Control, show: string) {
  await findShow(page, control, show)
  await press(page, 'Prepare')
  await expect(page.getByRole('heading', { name: 'Organize your Live Show' })).toBeVisible()
}

/** A plant there, by its name. */
export const plantRow = (page: Page, plant: string) => page.getByRole('button', { name: new RegExp(`^${plant}\\s🌱`) })

export async function changePrice(page: Page, plant: string, dollars: number) {
  await plantRow(page, plant).click()
  const editor = page.getByRole('dialog', { name: 'Edit Listing' })
  await field(page, 'Price').fill(String(dollars))
  await editor.getByRole('button', { name: 'Edit', exact: true }).click()
  await expect(plantRow(page, plant)).toContainText(`$${dollars}`)
}

/** By the form of the plant. */
export async function removePlant(page: Page, plant: string) {
  await plantRow(page, plant).click()
  await press(page, `Delete: ${plant} 🌱`)
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
}

/** The host's own store; it is closed afterwards. */
export async function inStore(page: Page, act: (store: Locator) => Promise<void>) {
  const store = page.getByRole('dialog', { name: 'My Store' })
  await press(page, 'My Store')
  await act(store)
  await page.keyboard.press('Escape')
  await expect(store).toHaveCount(0)
}

/** The store of the show tells this, in one of its tabs. */
export async function seeInStore(
  page: Page,
  words: string | RegExp,
  ...tabs: ('All Listings' | 'Sold' | 'Auctions')[]
) {
  const name = /^(Live|My) Store$/
  const store = page.getByRole('dialog', { name })
  if (!(await store.isVisible())) await page.getByRole('button', { name }).click()
  for (const tab of tabs) await store.getByRole('tab', { name: tab }).click()
  await expect(store).toContainText(words)
  await page.keyboard.press('Escape')
  await expect(store).toHaveCount(0)
}

/** Brings a plant on screen for everybody, by its name in the room. */
export const pin = (page: Page, plant: string, kind: 'Sales' | 'Auctions' = 'Sales') =>
  inStore(page, async store => {
    await store.getByRole('tab', { name: kind }).click()
    await store.getByRole('button', { name: `Pin ${plant} 🌱` }).click()
  })
export const unpin = (page: Page) => inStore(page, store => store.getByRole('button', { name: 'Unpin' }).click())
/** One can bid for the plant on screen. */
export const auctionRuns = (page: Page) => expect(part(page, 'On screen').getByRole('timer')).toHaveText(/^\d\d:\d\d$/)
export const startAuction = (page: Page) => press(page, 'Start Auction')

/** Somebody with a card and an address comes to buy or to bid, and has chosen how their plants are sent. */
export async function openAsBuyer(page: Page, control: Control, show: string, username: string) {
  await control.put('user', { protectedData: { address: home } }, username)
  await askForShow(page, control, show)
  await chooseRate(page)
  await watching(page).waitFor()
}

/** In the sheet that opens by itself, or that somebody has opened. */
export async function chooseRate(page: Page, rate = 'USPS Priority Mail') {
  await page.getByRole('button', { name: new RegExp(`^Select ${rate} \\$`) }).click()
  await page.getByRole('dialog', { name: 'Select your shipping rate' }).waitFor({ state: 'detached' })
}

/** Why nothing was bought; the room is usable again then. */
export async function readFailure(page: Page, text: string) {
  const sheet = page.getByRole('dialog').filter({ has: page.getByRole('alert').getByText(text) })
  await closeSheet(sheet)
  await expect(sheet).toHaveCount(0)
}

export async function openStore(page: Page) {
  const store = page.getByRole('dialog', { name: 'Live Store' })
  if (!(await store.isVisible())) await press(page, 'Live Store')
  return store
}

/** Buys a plant from the store of the show, by its name in the room. The question names the sum. */
export const buy = (page: Page, plant: string, sum = '') => order(page, `Buy now: ${plant} 🌱`, sum)
export async function payInFour(page: Page, plant: string, sum = '') {
  await order(page, `Pay In 4: ${plant} 🌱`, sum)
  // The app takes no tap in the moment after an answer, and nobody sees that from inside the provider's page.
  await page.waitForTimeout(400)
}
async function order(page: Page, button: string, sum: string) {
  await (await openStore(page)).getByRole('button', { name: button }).click()
  await answerYes(page, sum)
}

/** Says yes to a purchase, for this sum. */
export async function answerYes(page: Page, sum = '') {
  const question = page.getByRole('alertdialog', { name: 'Are you sure you want to purchase' })
  await expect(question).toContainText(`You pay ${sum}`)
  await question.getByRole('button', { name: 'Yes' }).click()
}

/** The buyer is told in the room that a plant is theirs. */
export const congratulation = (page: Page, plant: string) =>
  page.getByRole('status').filter({ hasText: `You just added ${plant}` })

/** Bids an amount of one's own for the plant on screen. */
export async function bid(page: Page, dollars: number) {
  await press(page, 'Set Bid')
  await field(page, 'Your bid in dollars').fill(String(dollars))
  await press(page, 'Place bid')
}

/** Where a finger takes hold of the slide, once it offers this amount. */
export async function slideOf(page: Page, dollars: number) {
  const thumb = page.getByRole('button', { name: `Bid $${dollars}`, exact: true })
  await thumb.click({ trial: true })
  const { x, y, width, height } = (await thumb.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}
export const slideToBid = async (page: Page, dollars: number) => drag(page, await slideOf(page, dollars), { x: 200 })

/** Who leads, or has won, as everybody reads it: an open sheet says it, too. */
export const leader = (page: Page, words: string) => page.getByText(words, { exact: true }).first()

async function said(control: Control, show: string) {
  const { shows } = await control.names()
  const requests = await control.requests(shows[show] ?? show)
  return (requests as { body: { event: string; payload: Record<string, unknown> } }[]).map(({ body }) => body)
}

/** Who has told everybody that they came. */
export const arrivals = async (control: Control, show: string) =>
  (await said(control, show)).flatMap(({ payload }) => (payload.event === 'join' ? [String(payload.displayName)] : []))

/** What else people's devices have said on the channel of a show, as the services have heard it. */
export const broadcasts = async (control: Control, show: string) =>
  (await said(control, show))
    .filter(({ payload }) => payload.event !== 'join')
    .map(({ event, payload }) => `${event} ${payload.type ?? payload.action}`)
