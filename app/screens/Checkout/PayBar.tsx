import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import { BindingButton } from '../../components/BindingButton.tsx'
import { PriceText } from '../../components/PriceText.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE } from '../../components/theme.ts'
import type { Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import type { ChosenCard } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { payOrder } from '../../store/checkout.ts'
import { selectCard } from '../../store/checkoutSelectors.ts'
import { selectCurrentUserHasDefaultPayment } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCanPayWithKlarna } from '../../store/listingSelectors.ts'
import { PayInFour } from './PayInFour.tsx'
import { SelectedPaymentMethodRow } from './SelectedPaymentMethodRow.tsx'
import { usePurchase } from './usePurchase.ts'
import { useSetCard } from './useSetCard.ts'

/** The total stays in sight beside whatever pays it; there is none while it is on its way. */
export const PayBar = ({ total }: { total?: Money }) => {
  const dispatch = useDispatch()
  const { purchaseId, listingId } = usePurchase()
  const card = useSelector(state => selectCard(state, purchaseId))
  const setPaymentMethod = useSetCard(purchaseId)
  const hasCards = useSelector(selectCurrentUserHasDefaultPayment)
  const canPayInFour = useSelector(selectCanPayWithKlarna(listingId))

  const chooseCard = () =>
    hasCards || card
      ? navigate('SelectPaymentMethodCard', { setPaymentMethod, cardPaymentMethodSelected: card ?? false })
      : navigate('AddPaymentMethodCard', { setPaymentMethod })
  const pay = ({ id, saveMyCardPaymentMethod: isKept }: ChosenCard) =>
    dispatch(payOrder(purchaseId, { cardId: id, isKept }))
  const choice = t(hasCards ? 'screen:checkout:SelectPaymentMethodSelect' : 'screen:checkout:SelectPaymentMethodAdd')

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
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE },
  total: { minWidth: 80 },
  button: { flex: 1, width: undefined },
})
