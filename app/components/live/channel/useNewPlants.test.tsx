import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { now } from '../../../device/clock'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { liveListingUpdated, updateLiveListing } from '../../../store/live/listings.ts'
import { createAppStore } from '../../../store/store.ts'
import { type LiveRoom, roomOf } from './roomOf.ts'
import { useNewPlants } from './useNewPlants.ts'
import { SupabaseContext } from './useRoom.ts'

const { Navigator, Screen } = createStackNavigator()

const say = (room: LiveRoom, plant: Partial<LiveListingEvent>) =>
  act(() => room.hear({ event: 'listings', payload: { type: 'add', listingId: 'hoya', quantity: 1, ...plant } }))

test('an edit that was saved meanwhile is told neither to a practice nor to those who bid on the plant', async () => {
  const room = roomOf('show')
  say(room, {})
  const tell = vi.fn(async () => true)
  const Telling = () => {
    useNewPlants({ updateListing: tell, addListing: tell, tellPhoto: tell })
    return null
  }
  const Show = () => {
    const [isInPracticeMode, setIsInPracticeMode] = useState(true)
    return (
      <SupabaseContext value={{ liveId: 'show', room, isInPracticeMode, broadcastMessage: tell }}>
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
  const isSilent = async () => {
    await act(() => new Promise(resolve => setTimeout(resolve, 100)))
    expect(tell).not.toHaveBeenCalled()
  }
  const values = { quantity: 1, publicData: {} }
  const request = updateLiveListing('show', 'hoya', { formId: 'hoya', values, edit: { amount: 3500 } })
  act(() => void store.dispatch(liveListingUpdated(request, 'hoya')))
  await isSilent()
  say(room, { type: 'start-auction', finishedAt: now() + 60_000 })
  act(() => screen.getByText('End').click())
  await isSilent()
  say(room, { type: 'end-auction' })
  await waitFor(() => expect(tell).toHaveBeenCalledExactlyOnceWith('hoya', { amount: 3500 }))
})
