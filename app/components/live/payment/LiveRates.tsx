import { ScrollView, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import type { RateRow } from '../../../domain/buying/rateRows.ts'
import { getIsMember } from '../../../domain/users/membership.ts'
import { useSelector } from '../../../store/hooks.ts'
import { saveShippingRate } from '../../../store/live/shipping.ts'
import {
  selectCurrentUserMembership,
  selectCurrentUserSavedAddress,
  selectMyUser,
} from '../../../store/users/currentUserSelectors.ts'
import { CarrierNotices } from '../../buying/CarrierNotices.tsx'
import { RateRowCard } from '../../buying/RateRowCard.tsx'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { Skeleton } from '../../ui/Skeleton.tsx'
import { BASE } from '../../ui/theme.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { AddressButton } from './AddressButton.tsx'
import { useLiveRates } from './useLiveRates.ts'

/** For another address or plan, which can come from another device, too, they are asked for anew. */
export const LiveRates = ({ liveId }: { liveId: string }) => {
  const address = useSelector(selectCurrentUserSavedAddress)
  const membership = useSelector(selectCurrentUserMembership)
  return <Rates key={JSON.stringify([address, membership])} liveId={liveId} />
}

const Rates = ({ liveId }: { liveId: string }) => {
  const dispatch = useDispatch()
  const { rates, isWaiting, isDomesticShipping, hasNoFlatRates } = useLiveRates(liveId)
  const isMember = getIsMember(useSelector(selectMyUser))
  const { hasDefaultPaymentMethod, ...sheets } = useUserPaymentSettings()

  const choose = (rateId: string) => {
    dispatch(saveShippingRate(liveId, rateId))
    sheets.closeShippingRatesModal()
    if (!hasDefaultPaymentMethod) sheets.openSettingsModal()
  }
  const rows: RateRow[] = rates.map(rate => ({ kind: 'rate', rate }))
  if (!isDomesticShipping) rows.push({ kind: 'exporter' })

  return (
    <ScrollView contentContainerStyle={[styles.content, useBottomRoom()]}>
      <AddressButton onPress={sheets.openShippingAddressModal} />
      {isWaiting ? (
        placeholders.map(place => <Skeleton key={place} height={150} />)
      ) : (
        <>
          <CarrierNotices rates={rates} hasNoFlatRates={hasNoFlatRates} />
          <View style={styles.rates}>
            {rows.map((row, place) => (
              <RateRowCard
                key={place}
                isLive
                row={row}
                isDomestic={isDomesticShipping}
                isMember={isMember}
                onOtherAddress={sheets.openShippingAddressModal}
                onSelect={choose}
              />
            ))}
          </View>
        </>
      )}
    </ScrollView>
  )
}

const placeholders = [1, 2, 3, 4]
const styles = StyleSheet.create({
  content: { paddingHorizontal: BASE, gap: BASE * 0.75 },
  rates: { gap: BASE * 0.75 },
})
