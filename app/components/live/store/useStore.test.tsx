import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { retryNow } from '../../../device/lifecycle/retryLater'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { emptyRoom, readRoomData } from '../../../domain/live/room.ts'
import type { Listing } from '../../../domain/records/records.ts'
import { updateRecords } from '../../../store/entities.ts'
import { getLiveListings, liveListingsFailed, liveListingsLoaded } from '../../../store/live/listings.ts'
import { liveDataLoaded } from '../../../store/live/room.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from '../channel/roomOf.ts'
import { SupabaseContext } from '../channel/useRoom.ts'
import { allListingsTab, auctionsSubTab, salesSubTab, soldTab } from './storeTabs.ts'
import { useStore } from './useStore.ts'

const { Navigator, Screen } = createStackNavigator()
const tabs = ([allListingsTab, soldTab] as const).flatMap(currentTab =>
  ([salesSubTab, auctionsSubTab] as const).map(currentSubTab => ({ currentTab, currentSubTab })),
)
const Tab = (props: (typeof tabs)[number]) => {
  const { plants, state } = useStore('show', props)
  return <p>{plants.join(' ') || state.shows}</p>
}
const Tabs = () => tabs.map(tab => <Tab key={`${tab.currentTab} ${tab.currentSubTab}`} {...tab} />)
/** For sale, auctions, sold, auctions that are over. */
const shown = () => [...document.querySelectorAll('p')].map(({ textContent }) => textContent)

/** The store of a show; each answer is what one reading of its listings brings. */
function openStore(answers: (readonly Listing[] | 'fails')[], room = roomOf('')) {
  const store = createAppStore(
    [
      ({ every }) =>
        every(getLiveListings, (task, { liveId }) => {
          const answer = answers[0]
          if (!answer || answer === 'fails') return task.put(liveListingsFailed(liveId, { status: 500 }))
          task.put(updateRecords({ listings: () => Object.fromEntries(answer.map(one => [one._id, one])) }))
          task.put(
            liveListingsLoaded(
              liveId,
              answer.map(({ _id }) => _id),
            ),
          )
        }),
    ],
    {},
    () => {},
  )
  const broadcastMessage = () => Promise.resolve(true)
  render(
    <Provider store={store}>
      <SupabaseContext value={{ liveId: room.name, room, broadcastMessage }}>
        <NavigationContainer>
          <Navigator>
            <Screen name="Shows" component={Tabs} />
          </Navigator>
        </NavigationContainer>
      </SupabaseContext>
    </Provider>,
  )
  return store
}

const listing = (_id: string, quantity: number, type: 'auction' | 'sell' = 'sell'): Listing => ({
  _id,
  id: { uuid: _id },
  currentStock: { quantity },
  images: [{ url: '/photo' }],
  publicData: { type },
  metadata: {},
})

test('before the show its listings are the rows; they stay when they cannot be read again', async () => {
  const answers: Parameters<typeof openStore>[0] = [
    [listing('fern', 2), listing('moss', 0), listing('hoya', 1, 'auction')],
  ]
  openStore(answers)
  await screen.findAllByText('fern')
  expect(shown()).toEqual(['fern', 'hoya', 'moss', 'empty'])
  answers[0] = 'fails'
  await act(async () => retryNow())
  expect(shown()).toEqual(['fern', 'hoya', 'moss', 'empty'])
})

test('in the room the state of each plant decides under which tab it is', async () => {
  const room = roomOf('show')
  const past = Date.now() - 60_000
  const plants: LiveListingEvent[] = [
    { type: 'add', listingId: 'fern', quantity: 1 },
    { type: 'update', listingId: 'moss', quantity: 0 },
    { type: 'end-auction', listingId: 'nobody-bid', isAuction: true, quantity: 1, finishedAt: past },
    { type: 'end-auction', listingId: 'won', isAuction: true, quantity: 0, finishedAt: past },
    { type: 'start-auction', listingId: 'runs', isAuction: true, quantity: 1, finishedAt: Date.now() + 60_000 },
  ]
  room.change(() => ({ ...emptyRoom, plants: Object.fromEntries(plants.map(plant => [plant.listingId, plant])) }))
  // Its host has taken the last one down.
  const store = openStore([[listing('fern', 5), listing('gone', 5)]], room)
  act(() => void store.dispatch(liveDataLoaded('show', { data: readRoomData({}), soldListings: [], askedAt: 1 })))
  expect(shown()).toEqual(['fern', 'runs nobody-bid', 'moss', 'won'])
  await act(async () => room.hear({ event: 'listings', payload: { type: 'update', listingId: 'fern', quantity: 0 } }))
  await screen.findByText('moss fern')
})
