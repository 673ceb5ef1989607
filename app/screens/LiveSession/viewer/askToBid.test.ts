import { fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { askToBid } from './askToBid.ts'

const room = vi.hoisted(() => ({ isOpen: true }))
vi.mock('../../../navigation/service.ts', () => ({
  fromHere: (go: () => void) => () => {
    if (room.isOpen) go()
    return room.isOpen
  },
}))

test('a yes bids once, and says so where the room has closed meanwhile', () => {
  const bid = vi.fn()
  const ask = () => askToBid({ plant: { type: 'start-auction', listingId: 'a', title: 'Hoya' }, amount: 26 }, bid)
  const answerYes = () => fireEvent.click(screen.getByRole('button', { name: 'Yes' }))
  // Two quick taps ask once.
  ask()
  ask()
  answerYes()
  expect(screen.queryByRole('alertdialog')).toBeNull()

  ask()
  room.isOpen = false
  answerYes()
  screen.getByRole('alertdialog', { name: 'Nothing was bid' })
  expect(bid).toHaveBeenCalledOnce()
})
