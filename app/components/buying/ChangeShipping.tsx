import { StyleSheet } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'
import { useChooseRate } from './useChooseRate.ts'

/** Leads to another address or rate for one's bids and offers for a plant. */
export const ChangeShipping = ({ listingId }: { listingId: string }) => (
  <Tap style={styles.link} onPress={useChooseRate(listingId)}>
    <AppText underline color={materialTheme.COLORS.PRIMARY}>
      {t('screen:listing:changeAddress')}
    </AppText>
  </Tap>
)

const styles = StyleSheet.create({ link: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' } })
