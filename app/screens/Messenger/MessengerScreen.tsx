/*
 * Lays out the chat of one order: the bar on top, then the messages or what stands in for them,
 * the input and the offer sheet. The conversation, its error and its loading state come from one
 * hook, while the order itself is handed on whole to the bar and the sheet. One ref ties these
 * together: a tap on the bar and the hook for arrivals get the same function, which opens the
 * sheet.
 */
import { useRef } from 'react'
import { useOpened, useRead } from '../../components/orders/useOpened.ts'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { retryNow } from '../../device/lifecycle/retryLater'
import { txIsInNegotiation } from '../../domain/orders/orderProcess.ts'
import { ChatInput } from './ChatInput.tsx'
import { ChatList } from './ChatList.tsx'
import { ChatSkeleton } from './ChatSkeleton.tsx'
import { OfferSheet } from './OfferSheet.tsx'
import { OrderBar } from './OrderBar.tsx'
import { Outbox } from './Outbox.tsx'
import { useConversation } from './useConversation.ts'
import { useOfferOnArrival } from './useOfferOnArrival.ts'

interface Props extends OrderProps {
  /** It was read since the chat opened. */
  isFresh: boolean
  /** The order could not be read, which is said already. */
  isStale: boolean
}

/** What the two sides of an order write to each other, and offer. */
export const MessengerScreen = ({ isFresh, isStale, ...known }: Props) => {
  const { order } = known
  const sheet = useRef<BottomSheetHandle>(null)
  // Until the sheet is mounted the ref is null, and the call then does nothing.
  const openOffer = () => sheet.current?.open()
  const { conversation, error, isBehind, isLoading } = useConversation(known)
  useOfferOnArrival(known, isFresh, openOffer)
  useRead(known)
  useOpened(known, txIsInNegotiation(order))

  // While there is no conversation the outbox stands on its own, so that what somebody sends is
  // still seen. An error shows only when no load is running; during a new try the skeleton takes
  // its place.
  return (
    <>
      <OrderBar {...known} openOffer={openOffer} />
      {conversation && isBehind && !isStale && <FailureBar tryAgain={retryNow} />}
      {conversation ? (
        <ChatList order={order} conversation={conversation} />
      ) : (
        <>
          {error && !isLoading ? <LoadFailed tryAgain={retryNow} /> : <ChatSkeleton />}
          <Outbox txId={order._id} />
        </>
      )}
      <ChatInput txId={order._id} />
      <OfferSheet {...known} sheet={sheet} />
    </>
  )
}
