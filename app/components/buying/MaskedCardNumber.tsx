import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { useIsNarrow } from '../ui/hooks/useIsNarrow.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE } from '../ui/theme.ts'
import { CardBrandIcon } from './CardBrandIcon.tsx'

interface Props {
  brandName?: string
  last4?: string
}

/** A card by what may be shown of it. */
export const MaskedCardNumber = ({ brandName, last4 = '' }: Props) => (
  <View style={styles.row}>
    <CardBrandIcon name={brandName} />
    <AppText size={15} numberOfLines={1} aria-label={t('screen:cards:EndingIn', { last4 })} style={styles.number}>
      {`${useIsNarrow() ? '•' : '•••• •••• ••••'} ${last4}`}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: BASE * 0.75 },
  number: { flexShrink: 1 },
})
