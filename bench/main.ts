import { openChat, redrawnMessages } from './chat.ts'
import { type Figure, measure } from './figure.ts'
import { firstLoad, firstScripts } from './firstLoad.ts'
import { interactive } from './interactive.ts'
import { liveBid } from './liveBid.ts'
import { redrawnForLine, typeLine } from './liveChat.ts'
import { livePicture } from './livePicture.ts'
import { listElements, openList } from './longList.ts'
import { openLives } from './openLives.ts'
import { openPlant } from './openPlant.ts'
import { publishPhotos } from './publishPhotos.ts'
import { redrawn, redrawnFields } from './redrawn.ts'
import { redrawnForBid } from './redrawnForBid.ts'
import { openResults } from './results.ts'
import { scrollFeed, scrollInbox } from './scrolling.ts'
import { storeAnswer } from './storeAnswer.ts'
import { typeBid } from './typeBid.ts'
import { typePlant } from './typePlant.ts'
import { typePrice } from './typePrice.ts'
import { typeSearch } from './typing.ts'
import { updateOne } from './updateOne.ts'

/** One line a figure. */
const figures: readonly Figure[] = [
  updateOne,
  storeAnswer,
  firstLoad,
  firstScripts,
  interactive,
  openList,
  listElements,
  openPlant,
  openLives,
  openResults,
  redrawn,
  redrawnFields,
  typeSearch,
  typeBid,
  typePrice,
  publishPhotos,
  openChat,
  redrawnMessages,
  scrollFeed,
  scrollInbox,
  liveBid,
  typeLine,
  typePlant,
  redrawnForLine,
  redrawnForBid,
  livePicture,
]

const line = (...cells: readonly string[]) => {
  const [name = '', ...rest] = cells
  console.log(`${name.padEnd(50)}${rest.map(cell => cell.padStart(13)).join('')}`)
}

// `npm run bench -- store` takes only the figures whose name has that word.
const word = process.argv[2]?.toLowerCase() ?? ''
const chosen = figures.filter(({ name }) => name.toLowerCase().includes(word))
if (chosen.length === 0) throw new Error(`No figure has “${word}” in its name.`)
let failed = false

line('', 'ours', 'reference', 'ratio', 'at most')
for (const figure of chosen) {
  const { name, unit, limit } = figure
  const { ours, reference } = await measure(figure)
  const ratio = ours / reference
  const holds = ratio <= limit
  failed ||= !holds
  const shown = (value: number) => `${value.toFixed(value < 100 ? 2 : 0)} ${unit}`
  line(name, shown(ours), shown(reference), ratio.toFixed(2), limit.toFixed(2), holds ? 'holds' : 'TOO MUCH')
}
// Ends the servers and the browser as well.
process.exit(failed ? 1 : 0)
