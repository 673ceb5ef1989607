import { StyleSheet, View } from 'react-native'
import { priceOf } from '../../components/buying/RatePrice.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { ReadMoreText } from '../../components/ui/text/ReadMoreText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentShippingRate } from '../../store/live/purchaseSelectors.ts'
import type { LiveShow } from '../../store/live/shows.ts'

/** What the way of the plants costs, and what the host says of the show. */
export const ShowInformation = ({ show }: { show: LiveShow }) => {
  const rate = useSelector(selectCurrentShippingRate(show.id))
  return (
    <View style={styles.parts}>
      <View style={styles.part}>
        <Title text={t('screen:live:ShippingInformation')} />
        {rate ? (
          <RichText textKey="screen:live:ShippingRate" values={{ amount: priceOf(rate, rate.amount) }} />
        ) : (
          <>
            <AppText>{t('screen:live:ShippingUsual')}</AppText>
            <AppText size={13}>{t('screen:live:ShippingOwnRate')}</AppText>
          </>
        )}
      </View>
      <View style={styles.part}>
        <Title text={t('screen:live:LiveSessionInformation')} />
        <ReadMoreText text={show.description?.trim() || t('screen:live:LiveSessionInformationNot')} />
      </View>
    </View>
  )
}

const Title = ({ text }: { text: string }) => (
  <AppText bold role="heading" size={16}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({ parts: { gap: BASE }, part: { gap: 4 } })
