import { expect, vi } from 'vitest'
import { askProvider, home } from '../../../services/shopper.ts'
import { addCard } from '../../api/buying/cards.ts'
import { fetchPublicListing } from '../../api/listings/listing.ts'
import { updateMyUser } from '../../api/users/currentUser.ts'
import * as purchase from '../../store/live/purchase.ts'
import { selectLiveCost, selectPaymentState, selectShipping } from '../../store/live/purchaseSelectors.ts'
import { retrieveLiveData } from '../../store/live/room.ts'
import { fetchUserShippingRates, saveShippingRate } from '../../store/live/shipping.ts'
import { runQuery } from '../../store/query.ts'
import { begunPaymentsWatcher } from '../buying/begunPayments.ts'
import { openApp } from '../testApp.ts'
import { userWatcher } from '../users/user.ts'
import { liveWatcher } from './live.ts'

interface Way {
  readonly isKlarnaPayment?: boolean
  /** Cents; else what the screen says. */
  readonly total?: number
  /** As which they have agreed to buy it. */
  readonly title?: string
}

/** The app of somebody in a show; called again, on another device or after a restart. */
export async function openShow(url: string, liveId: string, username: string) {
  const watchers = [liveWatcher, begunPaymentsWatcher, userWatcher]
  const { client, dispatch, getState } = await openApp(url, username, watchers)
  const run = (query: Parameters<typeof runQuery>[0]) => dispatch(runQuery(query) as never)
  const rooms = () => getState().liveScreen.rooms[liveId]
  const read = async () => {
    dispatch(retrieveLiveData(liveId))
    await vi.waitFor(() => expect(rooms()?.isLoadingInitialData).toBe(false), 10_000)
  }
  await run(fetchPublicListing(client, liveId))
  await read()

  const plant = (listingId: string) => rooms()!.data!.listings.find(one => one.listingId === listingId)!
  const cost = (listingId: string) => selectLiveCost(liveId, plant(listingId))(getState())
  const state = () => selectPaymentState(liveId)(getState())
  const shipping = () => selectShipping(liveId)(getState())
  const idle = () => vi.waitFor(() => expect(state().isPaying).toBe(false), 20_000)

  const hostId = () => rooms()!.data!.hostId!
  const moveTo = (address: object) => run(updateMyUser(client, { protectedData: { address } }) as never)
  const choose = async (rateId = 'usps_priority', address: object = home) => {
    await moveTo(address)
    dispatch(fetchUserShippingRates(liveId, hostId()))
    await vi.waitFor(() => expect(shipping().isLoading).toBe(false), 10_000)
    dispatch(saveShippingRate(liveId, rateId))
  }
  const saveCard = async (number = '4242424242424242') => {
    const { id } = await askProvider(url, 'payment_methods', { type: 'card', 'card[number]': number })
    await run(addCard(client, id) as never)
  }
  const press = (listingId: string, { total = cost(listingId)?.total ?? 0, isKlarnaPayment, title }: Way = {}) => {
    const handleSuccessPayment = vi.fn()
    dispatch(purchase.payListing({ liveId, listingId, total, title, isKlarnaPayment, handleSuccessPayment }))
    return handleSuccessPayment
  }
  /** Why it came to nothing, if it did. */
  const buy = async (listingId: string, way?: Way) => {
    const success = press(listingId, way)
    await idle()
    expect(success).toHaveBeenCalledTimes(state().paymentResult === 'success' ? 1 : 0)
    return state().error?.message
  }
  return {
    client,
    dispatch,
    getState,
    read,
    plant,
    cost,
    state,
    shipping,
    idle,
    hostId,
    moveTo,
    choose,
    saveCard,
    press,
    buy,
  }
}
