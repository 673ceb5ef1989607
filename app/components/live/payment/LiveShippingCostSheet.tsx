import { ScrollView, StyleSheet, View } from 'react-native'
import { getShippingPaid } from '../../../domain/live/liveCost.ts'
import { formatMoney, usd } from '../../../domain/money.ts'
import { shippingSizeOptions } from '../../../domain/selling/shippingBox.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentShippingRate, selectSoldListings } from '../../../store/live/purchaseSelectors.ts'
import { Notice } from '../../buying/Notice.tsx'
import { priceOf } from '../../buying/RatePrice.tsx'
import { useBottomRoom } from '../../ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../ui/sheets/SheetBar.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { RichText } from '../../ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { ShippingSizeIcon } from '../ShippingSizeIcon.tsx'

const { MUTED, PRIMARY } = materialTheme.COLORS
const small = { size: 12, color: PRIMARY }

export const LiveShippingCostSheet = ({ liveId }: { liveId: string }) => {
  const { shippingCostModal, closeShippingCostModal } = useUserPaymentSettings()
  const title = t('screen:live:YourShipping')
  return (
    <ScreenSheet
      isFitted
      aria-label={title}
      isOpen={shippingCostModal}
      close={closeShippingCostModal}
      bar={<SheetBar title={title} onClose={closeShippingCostModal} />}
    >
      <Costs liveId={liveId} />
    </ScreenSheet>
  )
}

/** What the way of somebody's plants costs, has cost so far, and will cost for the next ones. */
const Costs = ({ liveId }: { liveId: string }) => {
  const rate = useSelector(selectCurrentShippingRate(liveId))
  const sold = useSelector(selectSoldListings(liveId))
  const { total, extra } = getShippingPaid(sold)
  const values = { extraCost: formatMoney(usd(extra)), total: formatMoney(usd(total)) }
  return (
    <ScrollView bounces={false} contentContainerStyle={[styles.content, useBottomRoom()]}>
      {rate && (
        <Notice>
          <RichText {...small} textKey="screen:live:ShippingRate" values={{ amount: priceOf(rate, rate.amount) }} />
        </Notice>
      )}
      {extra > 0 && (
        <Notice>
          <RichText {...small} textKey="screen:live:ExtraShippingCost" values={values} />
        </Notice>
      )}
      {(['NextPlants', 'LargePlants', 'BoxSizes'] as const).map(rule => (
        <AppText key={rule} bold center color={MUTED}>
          {t(`screen:live:${rule}`)}
        </AppText>
      ))}
      <View style={styles.boxes}>
        {shippingSizeOptions.map(({ id }) => (
          <ShippingSizeIcon key={id} shippingSize={id} />
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: BASE, gap: BASE },
  boxes: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end', gap: BASE / 2 },
})
