import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import { RateRowCard } from '../../components/checkout/RateRowCard.tsx'
import { RichText } from '../../components/RichText.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { getIsMember } from '../../domain/membership.ts'
import { getRateRows } from '../../domain/rateRows.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { chooseRate } from '../../store/checkout.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOwnPlatformShipping } from '../../store/listingSelectors.ts'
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
  const [chosen, setChosen] = useState<string>()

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
        textKey={isFree ? 'screen:booking:SelectFreeShippingRate' : 'screen:booking:SelectShippingRate'}
        tags={{ green: inGreen, bold: inGreen }}
      />
      <RatesNote {...found} listingId={id} isFree={isFree} />
      <Obstacle error={error} />
      <View role="list" style={styles.rates}>
        {getRateRows({ ...found, buyer, listing, isFree }).map((row, place) => (
          <RateRowCard
            key={place}
            row={row}
            isDomestic={found.isDomesticShipping}
            isMember={getIsMember(buyer)}
            isFree={isFree}
            disabled={isLoading}
            isBusy={isLoading && row.kind === 'rate' && row.rate.object_id === chosen}
            onOtherAddress={changeAddress}
            onSelect={rateId => {
              setChosen(rateId)
              dispatch(chooseRate(purchaseId, rateId))
            }}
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
