import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

/** Lies over the photo of a plant that is out of stock. */
export const SoldOutVeil = () => (
  <View style={styles.veil}>
    <AppText bold center size={16} color={materialTheme.COLORS.URGENT} numberOfLines={2}>
      {t('screen:listing:SoldOut')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: materialTheme.COLORS.SOLD_OUT_VEIL,
  },
})
