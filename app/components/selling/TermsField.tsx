import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { CheckboxField } from '../ui/form/CheckboxField.tsx'
import { memoField } from '../ui/form/memoField.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

interface Props extends Pick<
  React.ComponentProps<typeof CheckboxField>,
  'name' | 'checked' | 'error' | 'handleChange' | 'disabled'
> {
  /** What the seller agrees to. */
  statement: 'SellingLegalStatement' | 'QuickSellingLegalStatement'
  /** Nothing is sent to anybody, so that no rate matters. */
  hasNoShipping?: boolean
}

/** A seller agrees to the terms, and reads on what the flat rate depends. */
export const TermsField = memoField(({ statement, hasNoShipping = false, ...field }: Props) => (
  <View style={styles.terms}>
    <CheckboxField
      small
      hideDivider
      iconRight
      containerCheckBox={styles.box}
      {...field}
      label={t(`screen:myListings:${statement}`)}
    />
    <Tap role="link" reach={12} onPress={() => navigate('TermsOfServices')}>
      <AppText underline color={materialTheme.COLORS.INFO}>
        {t('screen:myListings:SeeTerms')}
      </AppText>
    </Tap>
    {!hasNoShipping && (
      <AppText muted size={12}>
        {t('screen:listing:EditListingShippingRateDisclaimer')}
      </AppText>
    )}
  </View>
))

const styles = StyleSheet.create({ terms: { gap: BASE / 2 }, box: { marginBottom: 0 } })
