/*
 * Lists the small print below the comparison: one paragraph that opens the terms when tapped, then
 * plain ones in the order of the array.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const { COLORS } = materialTheme

/**
 * `as const` keeps the literal keys; widened to string they would no longer pass as text keys.
 */
const rest = [
  'screen:membership:Disclaimers:FlatRateShipping',
  'screen:membership:Disclaimers:InstantPayout',
  'screen:membership:Disclaimers:IntlSellers',
] as const

/** The small print; the first paragraph leads to the terms. */
export const Disclaimers = () => (
  <View style={styles.disclaimers}>
    <Tap role="link" onPress={() => navigate('TermsOfServices')}>
      <RichText
        textKey="screen:membership:Disclaimers:SubOffer"
        tags={{ bold: underlined }}
        size={12}
        center
        color={COLORS.BLACK_LIGHT}
      />
    </Tap>
    {rest.map(key => (
      <AppText key={key} size={12} center color={COLORS.BLACK_LIGHT}>
        {t(key)}
      </AppText>
    ))}
  </View>
)

/**
 * RichText calls this for the words in the bold tag. The underline is only a look, since the Tap
 * around the whole paragraph does the navigating. Nested text takes its size from the text around
 * it.
 */
const underlined = (words: string) => <Text style={styles.link}>{words}</Text>

const styles = StyleSheet.create({
  disclaimers: { paddingHorizontal: BASE, paddingVertical: 2 * BASE, gap: BASE },
  link: { color: COLORS.PRIMARY, textDecorationLine: 'underline' },
})
