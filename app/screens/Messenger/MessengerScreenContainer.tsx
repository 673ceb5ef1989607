/*
 * Finds the order that the route names and puts its chat into a modal frame. Title and picture
 * belong to the other side, whose id comes from the order once that is known and from the route
 * until then. OrderStates gets all that the hook returned and hands the known order to the chat.
 */
import { OrderStates } from '../../components/orders/OrderStates.tsx'
import { useOrder } from '../../components/orders/useOrder.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { getOtherId } from '../../domain/orders/orderProcess.ts'
import { isGone } from '../../domain/records/entities.ts'
import { displayNameOf } from '../../i18n/displayNameOf.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { ChatPageSkeleton } from './ChatSkeleton.tsx'
import { MessengerScreen } from './MessengerScreen.tsx'

export const MessengerScreenContainer = ({ route }: { route: { params?: RootStackParams['Messenger'] } }) => {
  const { txId = '', recipientId = '' } = route.params ?? {}
  const order = useOrder(txId)
  const { known, isBehind, isFresh } = order
  const otherId = known ? getOtherId(known.order, known.role) : recipientId
  const other = useSelector(({ entities }) => entities.users[otherId ?? ''])
  // With the order's id as key, another order mounts a new chat, and nothing held in state or refs
  // is carried over.
  return (
    <ScreenFrame
      back
      isModal
      fixed
      title={displayNameOf(other) || undefined}
      profilePicture={isGone(other) ? undefined : other?.profilePicture}
    >
      <OrderStates {...order} loading={<ChatPageSkeleton />}>
        {known => <MessengerScreen key={txId} {...known} isFresh={isFresh} isStale={isBehind} />}
      </OrderStates>
    </ScreenFrame>
  )
}
