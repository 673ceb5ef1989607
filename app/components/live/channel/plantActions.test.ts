import { beforeEach, expect, test, vi } from 'vitest'
import { showAlert } from '../../../device/alert'
import { now } from '../../../device/clock'
import { type LiveListingEvent, readEvent } from '../../../domain/live/events.ts'
import { readRoomData } from '../../../domain/live/room.ts'
import { plantActions } from './plantActions.ts'
import { roomOf } from './roomOf.ts'

vi.mock('../../../device/alert')
beforeEach(() => vi.clearAllMocks())

const plant = { listingId: 'a', isAuction: true, auctionTimer: 60, quantity: 2, title: 'Hoya' }

/** A room whose channel gives back what it gets, but for what is `lost`. */
function open({ lost, isInPracticeMode }: { lost?: LiveListingEvent['type']; isInPracticeMode?: boolean } = {}) {
  const room = roomOf('show')
  const sent: string[] = []
  const saved: LiveListingEvent[] = []
  const broadcastMessage = async (event: string, payload: object) => {
    const said = readEvent(event, JSON.parse(JSON.stringify(payload)))!
    const type = 'type' in said.payload ? said.payload.type : ''
    await Promise.resolve()
    if (type === lost) return false
    sent.push(`${event} ${type}`)
    room.hear(said)
    return true
  }
  return { room, sent, saved, ...plantActions({ room, broadcastMessage, isInPracticeMode }, one => saved.push(one)) }
}

test('a second press on start sends nothing, and while an auction runs nothing else comes on screen', async () => {
  const { room, sent, saved, ...plants } = open()
  await plants.addListing(plant, true)
  const presses = [plants.startAuction(plant), plants.startAuction(plant)]
  expect(await Promise.all(presses)).toEqual([true, false])
  expect(await plants.pinListing({ listingId: 'b', quantity: 1 })).toBe(false)
  expect(await plants.unpinListing(plant)).toBe(false)
  expect(showAlert).toHaveBeenCalledTimes(3)

  await plants.updateListing('a', { label: 'Hoya kerrii', amount: 900 })
  expect(room.state()).toMatchObject({ currentId: 'a', plants: { a: { title: 'Hoya kerrii 🌱', price: 900 } } })
  expect(room.state().plants.a!.finishedAt).toBeGreaterThan(now())
  expect(sent).toEqual([
    'listings add',
    'listings pin',
    'auctions pin',
    'auctions start',
    'listings start-auction',
    'listings update',
  ])
  expect(saved.map(({ type }) => type)).toEqual(['add', 'pin', 'start-auction', 'update'])
  expect(saved.at(-1)).toMatchObject({ isPinned: true, quantity: 2 })
})

test('once the services have ended an auction its plant leaves the screen, whatever this clock says', async () => {
  const { room, ...plants } = open()
  await plants.pinListing(plant)
  await plants.startAuction(plant)
  const { createdAt = 0 } = room.state().plants.a!
  const ended = { ...room.state().plants.a, type: 'end-auction', createdAt: createdAt + 1 }
  room.hear(readEvent('listings', ended)!)
  expect(await plants.unpinListing(plant)).toBe(false)
  vi.clearAllMocks()
  room.load(readRoomData({ listings: [ended] }), now())
  expect(await plants.unpinListing(plant)).toBe(true)
  expect(showAlert).not.toHaveBeenCalled()
})

test('after its auction a plant is told without its end and its buyer, as news also by a slow clock', async () => {
  const { room, ...plants } = open()
  await plants.addListing(plant)
  const createdAt = now() + 1500
  const ended = { ...plant, type: 'end-auction', finishedAt: now() - 1000, buyerDisplayName: 'ann', createdAt }
  for (const type of ['start-auction', 'end-auction']) room.hear(readEvent('listings', { ...ended, type })!)
  await plants.pinListing(room.state().plants.a!)
  expect(room.state().plants.a).toEqual({ ...plant, type: 'pin', isPinned: true, createdAt: createdAt + 1 })
})

test('what nobody has heard is reported, not kept for latecomers, and can be done again', async () => {
  const { saved, ...plants } = open({ lost: 'start-auction' })
  await plants.pinListing(plant)
  expect(await plants.startAuction(plant)).toBe(false)
  expect(await plants.startAuction(plant)).toBe(false)
  const lost = [expect.objectContaining({ title: 'This did not reach the show. Please try again.' })]
  expect(vi.mocked(showAlert).mock.calls).toEqual([lost, lost])
  expect(saved.map(({ type }) => type)).toEqual(['pin'])
})

test('of a practice only new plants are kept, as they would be without it', async () => {
  const { saved, ...plants } = open({ isInPracticeMode: true })
  await plants.addListing(plant, true)
  await plants.startAuction(plant)
  expect(saved).toMatchObject([{ type: 'add', isPinned: false }])
})
