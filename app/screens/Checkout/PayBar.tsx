/*
 * The bar that ends a purchase: it shows the total and offers what can be done next. Without a
 * card its button leads to choosing or adding one; with a card the same button dispatches
 * payOrder. Where the listing allows it, paying in four parts is offered above, through the same
 * action with another option. The chosen card is kept in the store by purchase id, so a card set
 * on another screen shows up here.
 */
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { PriceText } from '../../components/ui/text/PriceText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import type { Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import type { ChosenCard } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { payOrder } from '../../store/buying/checkout.ts'
import { selectCard } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCanPayWithKlarna } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserHasDefaultPayment } from '../../store/users/currentUserSelectors.ts'
import { PayInFour } from './PayInFour.tsx'
import { SelectedPaymentMethodRow } from './SelectedPaymentMethodRow.tsx'
import { usePurchase } from './usePurchase.ts'
import { useSetCard } from './useSetCard.ts'

/** The total stays in sight beside whatever pays it; there is none while it is on its way. */
export const PayBar = ({ total }: { total?: Money }) => {
  // Payment starts from two places below, both through payOrder: one with a card, one with
  // isInFour and no card.
  const dispatch = useDispatch()
  const { purchaseId, listingId } = usePurchase()
  const card = useSelector(state => selectCard(state, purchaseId))
  // Travels in the route params to the card screens, which call it with the card that was picked
  // or typed in.
  const setPaymentMethod = useSetCard(purchaseId)
  const hasCards = useSelector(selectCurrentUserHasDefaultPayment)
  const canPayInFour = useSelector(selectCanPayWithKlarna(listingId))

  // The list opens also for someone with no saved card who has typed one in, since that card is
  // then listed. With neither, the way goes straight to the form. No choice is passed as false.
  const chooseCard = () =>
    hasCards || card
      ? navigate('SelectPaymentMethodCard', { setPaymentMethod, cardPaymentMethodSelected: card ?? false })
      : navigate('AddPaymentMethodCard', { setPaymentMethod })
  // The flag set along with a typed card decides whether it is kept. A saved card picked from the
  // list carries no such flag, so isKept is undefined for it.
  const pay = ({ id, saveMyCardPaymentMethod: isKept }: ChosenCard) =>
    dispatch(payOrder(purchaseId, { cardId: id, isKept }))
  // Just the first half of the label, used while no card is chosen. It follows saved cards alone,
  // because a chosen card replaces the whole label.
  const choice = t(hasCards ? 'screen:checkout:SelectPaymentMethodSelect' : 'screen:checkout:SelectPaymentMethodAdd')

  // The main button is disabled until there is a total, also for choosing a card, and paying in
  // four is hidden until then. So neither can start a payment before its price is in sight. The
  // row of the chosen card stays open to changes meanwhile.
  return (
    <View style={styles.bar}>
      {card && <SelectedPaymentMethodRow paymentMethod={card} onPress={chooseCard} />}
      {canPayInFour && total && (
        <PayInFour isAside={card !== undefined} onPress={() => dispatch(payOrder(purchaseId, { isInFour: true }))} />
      )}
      <View style={styles.row}>
        <View accessible style={styles.total}>
          <AppText size={12}>{t('screen:checkout:Total')}</AppText>
          {total ? <PriceText bold price={total} /> : <Skeleton width={80} height={29} />}
        </View>
        <BindingButton
          binds={card !== undefined}
          title={
            card
              ? t('screen:checkout:ConfirmBookingRequestCTA')
              : `${choice} ${t('screen:checkout:SelectPaymentMethodPart2')}`
          }
          containerStyle={styles.button}
          disabled={!total}
          onPress={() => (card ? pay(card) : chooseCard())}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { gap: BASE / 2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE },
  total: { minWidth: 80 },
  button: { flexGrow: 1, flexShrink: 1, flexBasis: 120, width: undefined },
})
