import { StyleSheet, View } from 'react-native'
import { getMessageDescription } from '../../components/messages/messageDescription.ts'
import { openChat } from '../../components/messages/openChat.ts'
import { UnreadDot } from '../../components/orders/UnreadDot.tsx'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useOrderState } from '../../components/orders/useOrderState.ts'
import { Picture } from '../../components/ui/Picture.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { isUnread } from '../../domain/orders/conversations.ts'
import { getOtherId, type TxRole } from '../../domain/orders/orderProcess.ts'
import { getItemTitles } from '../../domain/orders/orderState.ts'
import { isGone } from '../../domain/records/entities.ts'
import { displayNameOf } from '../../i18n/displayNameOf.ts'
import { label, t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectFailure } from '../../store/messages/unsent.ts'

interface Props {
  id: string
  /** On which side of the order the person is. */
  role: TxRole
}

/** With whom somebody writes, about what, and how that stands. */
export const ConversationRow = ({ id, role }: Props) => {
  const order = useSelector(({ entities }) => entities.bookings[id])
  return order && <Row order={order} role={role} />
}

const Row = (known: OrderProps) => {
  const { order, role } = known
  const other = useSelector(({ entities }) => entities.users[getOtherId(order, role) ?? ''])
  const isClosed = isGone(other)
  const isNews = isUnread(order, role)
  const photo = order.listingThumbnailUrl ?? order.listingCoverUrl
  const titles = getItemTitles(order.listingTitle, order.attributes.protectedData?.otherListing)

  return (
    <Tap style={styles.row} onPress={() => openChat(known)}>
      <UserAvatar
        aria-hidden
        size="medium"
        profilePicture={isClosed ? undefined : other?.profilePicture}
        firstName={isClosed ? undefined : other?.displayName}
      />
      <View style={styles.texts}>
        <View style={styles.name}>
          {isNews && <UnreadDot />}
          <AppText
            size={16}
            bold={isNews}
            color={isClosed ? COLORS.ERROR : undefined}
            numberOfLines={1}
            style={styles.cut}
          >
            {(!isClosed && other?.metadata?.username) || displayNameOf(other)}
          </AppText>
        </View>
        <AppText numberOfLines={1}>{titles}</AppText>
        <StateLine {...known} />
      </View>
      {photo && <Picture source={photo} recyclingKey={photo} contentFit="cover" style={styles.plant} />}
    </Tap>
  )
}

const StateLine = (known: OrderProps) => {
  const state = useOrderState(known)
  const since = getMessageDescription({ startAt: known.order.startAt })
  const failure = useSelector(selectFailure(known.order._id))
  const isColoured = state?.isBold || state?.isEnquire
  return (
    <AppText muted size={12} numberOfLines={1}>
      {failure && (
        <AppText bold size={12} color={COLORS.URGENT}>
          {t(`screen:messages:${failure}`)}
          {' • '}
        </AppText>
      )}
      {state && (
        <AppText size={12} bold={state.isBold} color={COLORS[isColoured ? state.color : 'MUTED']}>
          {label(state.label)}
        </AppText>
      )}
      {[state && ' ', since].filter(Boolean).join('• ')}
    </AppText>
  )
}

/** Keeps the room of a row that is on its way. */
export const ConversationSkeleton = () => (
  <View style={styles.row}>
    <Skeleton round height={48} />
    <View style={styles.texts}>
      <Skeleton width="40%" />
      <Skeleton width="70%" height={14} />
      <Skeleton width="55%" height={14} />
    </View>
    <Skeleton width={plant} height={plant} />
  </View>
)

const { COLORS } = materialTheme
const plant = 56
const styles = StyleSheet.create({
  row: {
    minHeight: 88,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: BASE * 0.75,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 2 },
  name: { flexDirection: 'row', gap: BASE / 2 },
  // A long name leaves room for the dot before it.
  cut: { flexShrink: 1 },
  plant: { width: plant, height: plant, borderRadius: 8, backgroundColor: COLORS.PHOTO_GROUND },
})
