/*
 * Draws the strip above a chat: the pictures of the order, its titles, a line about its state and
 * a label for what a tap does. Two facts drive both the tap and the label: whether the order is in
 * negotiation, and whether paying is among its actions now. Negotiation comes first in both
 * places, so the label and the tap agree even if both facts hold. They must be changed together.
 */
import { StyleSheet, View } from 'react-native'
import { getMessageDescription } from '../../components/messages/messageDescription.ts'
import { useOpenToPay } from '../../components/orders/useOpenToPay.ts'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useOrderState } from '../../components/orders/useOrderState.ts'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { getOrderActions } from '../../domain/orders/orderActions.ts'
import { txIsInNegotiation } from '../../domain/orders/orderProcess.ts'
import { getItemTitles } from '../../domain/orders/orderState.ts'
import { plantsPriceIn } from '../../domain/records/lineItems.ts'
import { t } from '../../i18n/t.ts'
import { navigate, push } from '../../navigation/service.ts'
import { OrderPictures } from './OrderPictures.tsx'

const { COLORS } = materialTheme

/** What two people write about; it leads to the offer between them, to the payment, to the plant, or to the order. */
export const OrderBar = ({ openOffer, ...known }: OrderProps & { openOffer: () => void }) => {
  const { order, role } = known
  const { _id: bookingId, listingId, listingTitle, startAt, attributes } = order
  // The state can be missing, hence the optional reads below.
  const state = useOrderState(known)
  const isOffer = txIsInNegotiation(order)
  const openToPay = useOpenToPay(order)
  // Which actions are open depends on the time as well as on the order and the role, so the clock
  // supplies the moment for which they are asked.
  const isToPay = useClock(now => getOrderActions(order, role, now).includes('pay'))

  // The branches are a ranking: the offer, the payment, the listing of an enquiry, and last the
  // order itself. An order in negotiation that could also be paid opens the offer. Without a state
  // the enquiry branch is passed over, and the tap leads to the order.
  const open = () => {
    if (isOffer) openOffer()
    else if (isToPay) openToPay()
    else if (state?.isEnquire) push('Listing', { screen: 'Listing', params: { listingId } })
    else navigate('Booking', { screen: 'Booking', params: { bookingId, canLetAReview: state?.canLetAReview } })
  }
  // An enquiry has no label on the right, as its tap leads to the listing and not to a summary of
  // the order.
  return (
    <Tap style={styles.bar} onPress={open}>
      <OrderPictures order={order} />
      <View style={styles.texts}>
        <AppText semiBold numberOfLines={1} color={COLORS.PRIMARY}>
          {getItemTitles(listingTitle, attributes.protectedData?.otherListing)}
        </AppText>
        <AppText underline size={12} numberOfLines={1}>
          {getMessageDescription({ currentStateProps: state, startAt, offerPrice: plantsPriceIn(order) })}
        </AppText>
      </View>
      {isOffer || isToPay ? (
        // The whole bar is the button.
        <View style={styles.button}>
          <AppText bold size={12} color={COLORS.PRIMARY}>
            {t(isOffer ? 'screen:messages:OfferSummary' : 'screen:listing:buyNow')}
          </AppText>
        </View>
      ) : (
        !state?.isEnquire && <AppText size={12}>{t('screen:messages:OrderSummary')}</AppText>
      )}
    </Tap>
  )
}

/**
 * The texts start from a width of 100 and take what is left. If the button does not fit beside
 * them it wraps into a second row, for which the bar can grow, since 56 is only its least height.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: BASE * 0.75,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderBottomWidth: 1,
    borderColor: COLORS.BORDER_COLOR,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
  button: {
    paddingHorizontal: BASE * 0.75,
    paddingVertical: 7,
    borderWidth: 1,
    borderColor: COLORS.PRIMARY,
    borderRadius: 18,
  },
})
