import { use } from 'react'
import { useDispatch } from 'react-redux'
import { isAsking } from '../../../device/alert'
import type { LiveCost } from '../../../domain/live/liveCost.ts'
import { formatMoney, usd } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { fromHere } from '../../../navigation/service.ts'
import { useSelector, useStore } from '../../../store/hooks.ts'
import { payListing, resetPaymentState } from '../../../store/live/purchase.ts'
import { selectLiveCost, selectPaymentState } from '../../../store/live/purchaseSelectors.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserHasDefaultPayment, selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { askFirst } from '../../ui/sheets/askFirst.ts'
import { useLive } from '../channel/LiveProvider.tsx'
import { useChat } from '../channel/useMessages.ts'
import { SupabaseContext } from '../channel/useRoom.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { tellRoomClosed } from '../tellRoomClosed.ts'
import { showPlantOf } from './useShowPlant.ts'

/** Where a purchase stands for the buttons of one plant. */
type BuyingState = 'free' | 'paying' | 'payingInFour' | 'closed'

/**
 * Buys a plant of the show, or of its host's shop. By the time of the answer another plant may be on screen, and its
 * price another one: the purchase is of the plant and for the sum that the question has named.
 */
export function useBuying(listingId: string) {
  const { liveId, room } = use(SupabaseContext)
  const { getState } = useStore()
  const dispatch = useDispatch()
  const { withSettingsCheck } = useUserPaymentSettings()
  const { openSuccessModal } = useLive()
  const { publishSystemMessage } = useChat()

  const findPlant = () => showPlantOf(room.state().plants[listingId], getState().entities.listings[listingId])
  const findCost = () => {
    const plant = findPlant()
    return plant && selectLiveCost(liveId, plant)(getState())
  }

  /** The marketplace knows better than the channel, where it was asked. */
  const findTitle = () => getState().entities.listings[listingId]?.title ?? findPlant()?.title ?? ''

  const ask = (isKlarnaPayment: boolean, isAgain = false) => {
    const cost = findCost()
    const title = findTitle()
    const answer = fromHere(() => {
      if (findCost()?.total === cost?.total) pay(isKlarnaPayment, cost?.total ?? 0, title)
      else ask(isKlarnaPayment, true)
    })
    const question = {
      title: t('screen:live:ConfirmPayment', { title }),
      message: [
        isAgain && t('screen:live:PurchaseSumChanged'),
        cost && sumOf(cost),
        isKlarnaPayment && t('screen:live:PurchaseInFour'),
      ]
        .filter(Boolean)
        .join(' '),
    }
    const onYes = () => {
      if (!answer()) tellRoomClosed(t('screen:live:RoomClosedTitle'))
    }
    // What the host brings needs no rate.
    withSettingsCheck(() => askFirst(question, onYes), !cost || !selectCurrentUserHasDefaultPayment(getState()))
  }

  const pay = (isKlarnaPayment: boolean, total: number, title: string) => {
    const handleSuccessPayment = (_: string, listingTitle: string) => {
      void publishSystemMessage(`just bought ${listingTitle}`, 'buy')
      openSuccessModal({ listingId, listingTitle })
      dispatch(resetPaymentState(liveId))
    }
    const handleNewPrice = () => ask(isKlarnaPayment, true)
    dispatch(payListing({ liveId, listingId, total, title, isKlarnaPayment, handleSuccessPayment, handleNewPrice }))
  }

  const state = useSelector((state): BuyingState => {
    const { isPaying, isPayingWithKlarna, buyListingId } = selectPaymentState(liveId)(state)
    if (isPaying && buyListingId === listingId) return isPayingWithKlarna ? 'payingInFour' : 'paying'
    // One purchase at a time; and hosts buy nothing of their own.
    return isPaying || selectHostId(liveId)(state) === selectCurrentUserId(state) ? 'closed' : 'free'
  })
  // A phone takes a moment to show a question: a second tap meanwhile asks no other.
  const press = (isKlarnaPayment: boolean) => () => {
    if (!isAsking()) ask(isKlarnaPayment)
  }
  return { state, buy: press(false), buyInFour: press(true) }
}

const dollars = (cents: number) => formatMoney(usd(cents), true)

const sumOf = ({ total, shipping }: LiveCost) =>
  shipping
    ? t('screen:live:PurchaseSum', {
        total: dollars(total),
        price: dollars(total - shipping),
        shipping: dollars(shipping),
      })
    : t('screen:live:PurchaseSumOnly', { total: dollars(total) })
