import { line, openShow } from '../e2e/live/show.ts'
import type { controlOf } from '../services/controlOf.ts'
import type { Figure } from './figure.ts'
import { gallery, signedIn, slowDown } from './phonePage.ts'
import { countDrawn, listen } from './redrawn.ts'
import { keyTimer } from './timeKeys.ts'

export const show = 'show-on-air'
const anHour = 3_600_000

/** Ways to say something in the show, in which an auction has begun. */
export async function speakers(control: ReturnType<typeof controlOf>) {
  const { shows, listings, users } = await control.names()
  const tell = (event: string, payload: object) =>
    control.broadcast(shows[show]!, event, { ...payload, createdAt: new Date().toISOString() })
  const moss = { userId: users.moss, displayName: 'moss' }
  const listingId = listings['live-auction']
  const plant = { listingId, title: 'Hoya', isAuction: true, quantity: 1, isPinned: true }
  await tell('listings', { ...plant, type: 'start-auction', finishedAt: Date.now() + anHour })
  let said = 0
  return {
    say: (message = `How tall is number ${(said += 1)}, and how old?`) =>
      tell('chat', { ...moss, type: 'user', message }),
    bid: () =>
      tell('auctions', { ...moss, listingId, type: 'bid', bidAmount: 100 + (said += 1), bidTimestamp: Date.now() }),
  }
}

async function openBusy() {
  const { page, control } = await signedIn('iris')
  await openShow(page, control, show)
  const { say, bid } = await speakers(control)
  const type = await keyTimer(page.getByRole('textbox', { name: 'Enter message...' }))
  await slowDown(page)
  return async (text: string) => {
    const timers = [setInterval(() => void say(), 100), setInterval(() => void bid(), 200)]
    const taken = await type(text)
    timers.forEach(clearInterval)
    return taken
  }
}
let busy: ReturnType<typeof openBusy> | undefined

const openBare = async () => keyTimer((await gallery('Fields')).getByLabel('Bare TextInput'))
let bare: ReturnType<typeof openBare> | undefined

const words = 'how tall is it by now'

/** While ten lines and five bids a second come in. */
export const typeLine: Figure = {
  name: 'Show: key to letter of a line, beside a bare field',
  unit: 'ms',
  limit: 2,
  ours: async () => (await (busy ??= openBusy()))(words),
  reference: async () => (await (bare ??= openBare()))(words),
}

async function drawnForLine() {
  const { page, control } = await signedIn('iris')
  await page.addInitScript(listen, 'Chat')
  // The price of the plant grows as it comes, which browsers draw step by step.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await openShow(page, control, show)
  const { say } = await speakers(control)
  // Clocks go on meanwhile.
  const drawn: number[] = []
  for (const text of ['First', 'Second', 'Third', 'Fourth', 'Fifth']) {
    const said = () => Promise.all([say(text), line(page, 'moss', text).waitFor()])
    drawn.push(await countDrawn(page, said))
  }
  return Math.min(...drawn)
}

export const redrawnForLine: Figure = {
  name: 'Show: drawn outside of the chat for one line',
  unit: '',
  limit: 0,
  isSteady: true,
  ours: drawnForLine,
  reference: () => 1,
}
