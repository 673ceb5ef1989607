/*
 * Draws one order as a card with the other party, the price, the state and the titles. The order
 * is read from the store by its id, so the card follows its changes, and an inner component does
 * the drawing once there is an order. A tap leads to the chat during a negotiation and to the
 * booking otherwise. Avatar and label button are positioned absolutely, and the paddings of the
 * text are worked out from the same sizes to keep it clear of them.
 */
import { StyleSheet, View } from 'react-native'
import { openChat } from '../../components/messages/openChat.ts'
import { StatePill } from '../../components/orders/StatePill.tsx'
import { UnreadDot } from '../../components/orders/UnreadDot.tsx'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useOrderState } from '../../components/orders/useOrderState.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { useIsNarrow } from '../../components/ui/hooks/useIsNarrow.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { PriceText } from '../../components/ui/text/PriceText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { now } from '../../device/clock'
import { openUrl } from '../../device/links/openUrl'
import { getParcel, isToBeSent } from '../../domain/orders/orderActions.ts'
import { getBookingDate } from '../../domain/orders/orderDates.ts'
import { isUnopened } from '../../domain/orders/orderLists.ts'
import { txIsInNegotiation, type TxRole } from '../../domain/orders/orderProcess.ts'
import { getItemTitles } from '../../domain/orders/orderState.ts'
import { label, t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'

interface Props {
  id: string
  /** On which side of the order the person is. */
  role: TxRole
}

/** With whom somebody trades, what, for how much, and how that stands. */
export const BookingCard = ({ id, role }: Props) => {
  const order = useSelector(({ entities }) => entities.bookings[id])
  // Without an order in the store nothing is drawn. The hooks that need one are in Card, because
  // hooks must not follow an early return.
  return order && <Card order={order} role={role} />
}

const Card = (known: OrderProps) => {
  const { order, role } = known
  const { other } = useParties(known)
  const state = useOrderState(known)
  const isNarrow = useIsNarrow()
  const { liveName, otherListing } = order.attributes.protectedData ?? {}
  // Only a seller whose order is still to be sent gets the button, and only if the parcel has a
  // label. In here the name stands for what the button opens; the constant further down with the
  // same name is the size of that button.
  const papers = role === 'provider' && isToBeSent(order) ? getParcel(order).label : undefined
  /** All that was bought in one show is one order, named for the show. */
  const show = order.liveId && liveName
  // In a show these titles move to the small last line, after the date, while the first name of
  // the other party takes the second line. Without a show the first name is the heading and the
  // titles are the second line.
  const titles = getItemTitles(order.listingTitle, otherListing)
  // Stays empty without a start, and the small line then leaves it out together with its
  // separator.
  const date = order.startAt && getBookingDate(t, order.startAt, now())

  // The state may be missing, in which case the booking opens with canLetAReview undefined.
  const open = () => {
    if (txIsInNegotiation(order)) return openChat(known)
    const params = { bookingId: order._id, canLetAReview: state?.canLetAReview }
    navigate('Booking', { screen: 'Booking', params })
  }

  // The waiting style comes last so that its border colour wins over the white one. Every card has
  // a border of the same width, so nothing moves when an order begins to need action.
  return (
    <View style={[layoutStyles.shadow, styles.card, state?.needAction && styles.waiting]}>
      <Tap style={[styles.texts, isNarrow && styles.below]} onPress={open}>
        <View style={styles.row}>
          <View style={styles.name}>
            <AppText bold size={18} numberOfLines={1} style={styles.cut}>
              {show || other.firstName}
            </AppText>
            {isUnopened(order, role) && <UnreadDot />}
          </View>
          <PriceText bold size={16} price={role === 'provider' ? order.payOutPrice : order.payInPrice} />
        </View>
        <View style={papers && styles.besidePapers}>
          {state && <StatePill color={state.color} text={label(state.label)} />}
          <AppText bold={Boolean(show)} numberOfLines={1}>
            {show ? other.firstName : titles}
          </AppText>
          <AppText muted size={12} numberOfLines={1}>
            {[date, show && titles].filter(Boolean).join(' • ')}
          </AppText>
        </View>
        {state?.canLetAReview && (
          <AppText bold underline size={16} color={COLORS.PRIMARY}>
            {t('screen:reviews:LetAReview')}
          </AppText>
        )}
      </Tap>
      <UserAvatar size="large" isLive={Boolean(order.liveId)} {...other} style={styles.person} />
      {papers && (
        <Tap aria-label={t('screen:booking:printLabel')} style={styles.papers} onPress={() => openUrl(papers)}>
          <Icon family="FontAwesome" name="file-text-o" size={20} color={COLORS.WHITE} />
        </Tap>
      )}
    </View>
  )
}

/**
 * These constants stand below the components that use them. That works because they are read while
 * rendering, after the whole module has run.
 */
const { COLORS } = materialTheme
const frame = 4
const inset = BASE * 0.75
/**
 * Room kept for the avatar. Its real size comes from size="large", so the two have to agree or the
 * text runs into the picture.
 */
const person = 72
/**
 * Side of the round label button, and also the least height and part of the right padding of the
 * text beside it. That room is kept only where there is a button.
 */
const papers = 44
/**
 * The avatar adds no height of its own, so texts has a least height of the avatar plus an inset
 * above and below. If BASE were 16, the inset would be 12, and both that height and the left
 * padding 72 + 24 = 96. On narrow windows below moves the 96 from the left to the top, which puts
 * the text under the avatar.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: BASE,
    marginVertical: BASE / 4,
    borderWidth: frame,
    borderColor: COLORS.WHITE,
    borderRadius: BASE,
    backgroundColor: COLORS.WHITE,
  },
  waiting: { borderColor: COLORS.TIP },
  texts: {
    minHeight: person + 2 * inset,
    paddingVertical: inset,
    paddingRight: inset,
    paddingLeft: person + 2 * inset,
    gap: 4,
  },
  below: { paddingTop: person + 2 * inset, paddingLeft: inset },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE / 2 },
  name: { flexShrink: 1, flexDirection: 'row', gap: BASE / 2 },
  cut: { flexShrink: 1 },
  besidePapers: { minHeight: papers, paddingRight: papers + BASE / 2 },
  person: { position: 'absolute', top: inset, left: inset },
  papers: {
    position: 'absolute',
    top: inset + 30,
    right: inset,
    width: papers,
    height: papers,
    borderRadius: papers / 2,
    backgroundColor: COLORS.PRIMARY,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
