import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { RateRowCard } from '../../components/buying/RateRowCard.tsx'
import { useRatesOfPlan } from '../../components/buying/useRatesOfPlan.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { getRateRows } from '../../domain/buying/rateRows.ts'
import { getIsMember } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { chooseRate, refreshShippingRates } from '../../store/buying/checkout.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOwnPlatformShipping } from '../../store/listings/listingSelectors.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { Obstacle } from './Obstacle.tsx'
import { RatesNote } from './RatesNote.tsx'
import { useLeaveUnless } from './useLeaveUnless.ts'
import { usePurchase } from './usePurchase.ts'

const { COLORS } = materialTheme

/** How the plant is sent: for a purchase the payment comes next, for a bid or an offer one comes back to it. */
export const ShippingRatesScreen = () => {
  const dispatch = useDispatch()
  const { purchaseId, listingId: id, isLoading, error, ...found } = usePurchase()
  useLeaveUnless(id !== '')
  const buyer = useSelector(selectMyUser)
  const isFree = useSelector(selectOwnPlatformShipping(id))
  const listing = useSelector(state => state.entities.listings[id]?.metadata)

  const { addressTo, quantity, pressed } = found
  useRatesOfPlan(
    purchaseId,
    useCallback(
      () => void dispatch(refreshShippingRates(purchaseId, { listingId: id, addressTo, quantity })),
      [dispatch, purchaseId, id, addressTo, quantity],
    ),
  )

  const changeAddress = () => {
    goBackNavigation()
    // On the way to a bid or an offer, the address step has made room for this one.
    if (found.isAuction) navigate('Checkout', { listingId: id, isAuction: true, dontSkipWithSavedAddress: true })
  }

  return (
    <ScreenFrame back contentStyle={styles.page}>
      {!found.isAuction && <AppText muted>{t('screen:form:StepIdOnTotal', { id: 1, total: 2 })}</AppText>}
      <RichText
        h4
        bold
        role="heading"
        aria-level={1}
        textKey={isFree ? 'screen:booking:SelectFreeShippingRate' : 'screen:booking:SelectShippingRate'}
        tags={{ green: inGreen, bold: inGreen }}
      />
      <RatesNote {...found} listingId={id} isFree={isFree} />
      <Obstacle error={error} />
      <View style={styles.rates}>
        {getRateRows({ ...found, buyer, listing, isFree }).map((row, place) => (
          <RateRowCard
            key={place}
            row={row}
            isDomestic={found.isDomesticShipping}
            isMember={getIsMember(buyer)}
            isFree={isFree}
            // While one is saved, somebody may think better of it.
            disabled={isLoading && !pressed}
            isBusy={row.kind === 'rate' && row.rate.object_id === pressed?.rateId}
            onOtherAddress={changeAddress}
            onSelect={rateId => dispatch(chooseRate(purchaseId, rateId))}
          />
        ))}
      </View>
    </ScreenFrame>
  )
}

const inGreen = (text: string) => (
  <AppText h4 bold color={COLORS.INFO}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({ page: { gap: BASE / 2 }, rates: { gap: BASE * 0.75, marginTop: BASE / 2 } })
