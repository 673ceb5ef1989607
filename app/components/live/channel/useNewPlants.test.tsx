import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { now } from '../../../device/clock'
import { liveListingUpdated, updateLiveListing } from '../../../store/live/listings.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useNewPlants } from './useNewPlants.ts'
import { SupabaseContext } from './useRoom.ts'

const { Navigator, Screen } = createStackNavigator()

test('an edit that was saved meanwhile is told neither to a practice nor to those who bid on the plant', async () => {
  const room = roomOf('show')
  room.hear({ event: 'listings', payload: { type: 'add', listingId: 'hoya', quantity: 1, finishedAt: now() + 60_000 } })
  const updateListing = vi.fn(async () => true)
  const Telling = () => {
    useNewPlants({ updateListing, addListing: updateListing, tellPhoto: updateListing })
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
  const values = { quantity: 1, publicData: {} }
  const request = updateLiveListing('show', 'hoya', { formId: 'hoya', values, edit: { amount: 3500 } })
  act(() => void store.dispatch(liveListingUpdated(request, 'hoya')))
  expect(updateListing).not.toHaveBeenCalled()
  act(() => screen.getByText('End').click())
  expect(updateListing).not.toHaveBeenCalled()
  act(() => room.hear({ event: 'listings', payload: { type: 'end-auction', listingId: 'hoya', quantity: 1 } }))
  await waitFor(() => expect(updateListing).toHaveBeenCalledExactlyOnceWith('hoya', { amount: 3500 }))
})
