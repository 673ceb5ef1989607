import type { Page } from '@playwright/test'
import { home } from '../../services/shopper.ts'
import { type Control, expect } from '../app.ts'
import { field, press } from '../seller.ts'

const ways = { viewer: 'Open as viewer', host: 'Open as host', practice: 'Practise as host' }

/** Asks for the room of a seeded show, for whoever is signed in on this page. */
export async function askForShow(page: Page, control: Control, show: string, as: keyof typeof ways = 'viewer') {
  const { shows } = await control.names()
  await page.goto('/components/LiveShows')
  await field(page, 'Show').fill(shows[show]!)
  await press(page, ways[as])
}

/** The same, until they are in the room and hear what happens there. */
export async function openShow(...asked: Parameters<typeof askForShow>) {
  await askForShow(...asked)
  await expect(part(asked[0], 'People')).toContainText(/[1-9]\d* here/)
}

type Part = 'Show' | 'Video' | 'On screen' | 'Plants' | 'Delivery' | 'Chat' | 'Note' | 'People'
/** One subject of the room, with what it says and its controls. */
export const part = (page: Page, name: Part) => page.getByRole('region', { name, exact: true })

interface NewPlant {
  name: string
  dollars: number
  /** An auction of so many seconds. */
  seconds?: number
}

/** The host adds a plant while the show goes on, and everybody sees it at once. */
export async function addPlant(page: Page, { name, dollars, seconds }: NewPlant) {
  await field(page, 'Plant').fill(name)
  await field(page, 'Price in dollars').fill(String(dollars))
  if (seconds) {
    await field(page, 'Auction in seconds').fill(String(seconds))
    await page.getByRole('checkbox', { name: 'Auction' }).click()
  }
  await press(page, 'Add and pin')
}

/** Brings a plant on screen for everybody, by its name in the room. */
export const pin = (page: Page, plant: string) => press(page, `Pin ${plant} 🌱`)
export const startAuction = (page: Page) => press(page, 'Start auction')

/** Somebody with a card and an address comes to buy or to bid, and has chosen how their plants are sent. */
export async function openAsBuyer(page: Page, control: Control, show: string, username: string) {
  await control.put('user', { protectedData: { address: home } }, username)
  await openShow(page, control, show)
  await chooseRate(page)
}

export async function chooseRate(page: Page, rate = 'USPS Priority Mail') {
  await press(page, 'Ask for rates')
  await page.getByRole('button', { name: new RegExp(`^${rate} \\$`) }).click()
  await expect(part(page, 'Delivery')).toContainText(`by ${rate}`)
}

/** Buys a plant of the show at once, by its name in the room. */
export const buy = (page: Page, plant: string) =>
  page.getByRole('button', { name: new RegExp(`^Buy ${plant}`) }).click()
export const payInFour = (page: Page, plant: string) =>
  page.getByRole('button', { name: new RegExp(`^Pay for ${plant}.* in 4$`) }).click()

/** Bids for the plant on screen. */
export async function bid(page: Page, dollars: number) {
  await field(page, 'Your bid in dollars').fill(String(dollars))
  await press(page, 'Bid')
}
