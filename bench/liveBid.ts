import type { Page } from '@playwright/test'
import { barePage } from './barePage.ts'
import { openAsBuyer, openShow } from '../e2e/live/show.ts'
import type { Figure } from './figure.ts'
import { signedIn } from './phonePage.ts'

/** Runs in the page: when the next press comes, by the clock of all pages. */
const untilPressed = () =>
  new Promise<number>(resolve => {
    const note = () => resolve(performance.timeOrigin + performance.now())
    addEventListener('click', note, { capture: true, once: true })
  })

/** Runs in the page: when this text has been painted. */
const untilRead = (text: string) =>
  new Promise<number>(resolve => {
    const look = () => {
      // The frame is painted before the next task.
      if (!document.body.textContent.includes(text)) requestAnimationFrame(look)
      else setTimeout(() => resolve(performance.timeOrigin + performance.now()))
    }
    look()
  })

const anHour = 3_600_000

interface Sides {
  readonly bidder: Page
  readonly other: Page
  readonly field: string
  readonly button: string
  /** Brings the field up, where it is not there. */
  readonly open?: string
}

async function bid({ bidder, other, field, button, open }: Sides, dollars: number) {
  if (open) await bidder.getByRole('button', { name: open }).tap()
  await bidder.getByLabel(field).fill(String(dollars))
  const read = other.evaluate(untilRead, `$${dollars}`)
  const pressed = bidder.evaluate(untilPressed)
  await bidder.getByRole('button', { name: button, exact: true }).tap()
  const taken = (await read) - (await pressed)
  // What both pages draw later belongs to this bid, not to the next one.
  await other.waitForTimeout(200)
  return taken
}

/** Not the one by which the room itself offers to bid more: that amount stands there before. */
const step = 7

/** How long a bid takes on average: a single one may just miss a frame, or just make it. */
const bidding = (open: () => Promise<Sides>) => {
  let opened: Promise<Sides> | undefined
  let dollars = 1000
  return async () => {
    const sides = await (opened ??= open())
    const bids = 5
    let taken = 0
    for (let place = 0; place < bids; place++) taken += await bid(sides, (dollars += step))
    return taken / bids
  }
}

async function barePages() {
  const [bidder, other] = [await barePage('bids'), await barePage('bids')]
  return { bidder, other, field: 'Dollars', button: 'Bid' }
}

const show = 'show-on-air'

/** A buyer and somebody else in the room of a show, in which an auction has begun. */
async function room() {
  const [{ page: bidder, control }, { page: other }] = [await signedIn('moss'), await signedIn('iris')]
  await openAsBuyer(bidder, control, show, 'moss')
  await openShow(other, control, show)
  const { shows, listings } = await control.names()
  const plant = { listingId: listings['live-auction'], title: 'Hoya', isAuction: true, quantity: 1, isPinned: true }
  const start = { ...plant, type: 'start-auction', createdAt: Date.now(), finishedAt: Date.now() + anHour }
  await control.broadcast(shows[show]!, 'listings', start)
  return { bidder, other, field: 'Your bid in dollars', button: 'Place bid', open: 'Set Bid' }
}

export const liveBid: Figure = {
  name: 'Show: bid to its amount elsewhere, beside a bare page',
  unit: 'ms',
  limit: 2,
  ours: bidding(room),
  reference: bidding(barePages),
}
