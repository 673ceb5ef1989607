import { leader, openShow } from '../e2e/live/show.ts'
import type { Figure } from './figure.ts'
import { show, speakers } from './liveChat.ts'
import { signedIn } from './phonePage.ts'
import { countDrawn, listen } from './redrawn.ts'

async function drawnForBid() {
  const { page, control } = await signedIn('iris')
  await page.addInitScript(listen, 'Auction')
  await openShow(page, control, show)
  const { bid } = await speakers(control)
  // Clocks go on meanwhile.
  const drawn: number[] = []
  for (let dollars = 101; dollars <= 105; dollars++) {
    const heard = () => Promise.all([bid(), leader(page, `moss bid $${dollars}!`).waitFor()])
    drawn.push(await countDrawn(page, heard))
  }
  return Math.min(...drawn)
}

export const redrawnForBid: Figure = {
  name: 'Show: drawn outside of the auction for one bid',
  unit: '',
  limit: 0,
  isSteady: true,
  ours: drawnForBid,
  reference: () => 1,
}
