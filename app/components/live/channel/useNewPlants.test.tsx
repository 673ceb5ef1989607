import type { UnknownAction } from '@reduxjs/toolkit'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { now } from '../../../device/clock'
import { deepMergeEntities } from '../../../domain/records/entities.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import {
  liveListingPublished,
  liveListingUpdated,
  publishLiveListing,
  updateLiveListing,
} from '../../../store/live/listings.ts'
import { updateRecords } from '../../../store/entities.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useNewPlants } from './useNewPlants.ts'
import { SupabaseContext } from './useRoom.ts'

const { Navigator, Screen } = createStackNavigator()

/** A host who practises until they press "End", and what they tell the show. */
function practise() {
  const room = roomOf('show')
  const tell = {
    addListing: vi.fn(async () => true),
    updateListing: vi.fn(async () => true),
    tellPhoto: vi.fn(async () => true),
  }
  const Telling = () => {
    useNewPlants(tell)
    return null
  }
  const Show = () => {
    const [isInPracticeMode, setIsInPracticeMode] = useState(true)
    return (
      <SupabaseContext value={{ liveId: 'show', room, isInPracticeMode, broadcastMessage: async () => true }}>
        <button onClick={() => setIsInPracticeMode(false)}>End</button>
        <Telling />
      </SupabaseContext>
    )
  }
  const store = createAppStore([], {}, () => {})
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Navigator>
          <Screen name="Show" component={Show} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return {
    ...tell,
    dispatch: (action: UnknownAction) => act(() => void store.dispatch(action)),
    say: (plant: Partial<LiveListingEvent>) =>
      act(() => room.hear({ event: 'listings', payload: { type: 'add', listingId: 'hoya', quantity: 1, ...plant } })),
    end: () => act(() => screen.getByText('End').click()),
  }
}
const values = { quantity: 1, publicData: {} }
const pause = () => act(() => new Promise(resolve => setTimeout(resolve, 100)))

test('an edit that was saved meanwhile is told neither to a practice nor to those who bid on the plant', async () => {
  const { updateListing, dispatch, say, end } = practise()
  say({})
  const request = updateLiveListing('show', 'hoya', { formId: 'hoya', values, edit: { amount: 3500 } })
  dispatch(liveListingUpdated(request, 'hoya'))
  await pause()
  expect(updateListing).not.toHaveBeenCalled()
  say({ type: 'start-auction', finishedAt: now() + 1900 })
  end()
  await pause()
  expect(updateListing).not.toHaveBeenCalled()
  say({ type: 'end-auction' })
  await waitFor(() => expect(updateListing).toHaveBeenCalledExactlyOnceWith('hoya', { amount: 3500 }))
})

test('whoever waits for the end of a practice hears then of the plants that were added', async () => {
  const { addListing, tellPhoto, dispatch, say, end } = practise()
  dispatch(updateRecords({ listings: all => deepMergeEntities(all, 'hoya', { _id: 'hoya', publicData: {} }) }))
  dispatch(liveListingPublished(publishLiveListing('show', { formId: 'hoya', values }), 'hoya'))
  await waitFor(() => expect(addListing).toHaveBeenCalledOnce())
  say({})
  await pause()
  expect(tellPhoto).not.toHaveBeenCalled()
  end()
  await waitFor(() => expect(tellPhoto).toHaveBeenCalledExactlyOnceWith('hoya'))
})
