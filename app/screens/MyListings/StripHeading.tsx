import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { SectionTitle } from '../../components/ui/text/SectionTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  title: string
  isSpread?: boolean
  /** Shows all plants below each other, or beside each other again. */
  spread?: (isSpread: boolean) => void
}

export const StripHeading = ({ title, isSpread = false, spread }: Props) => (
  <View style={styles.line}>
    <SectionTitle style={styles.title}>{title}</SectionTitle>
    {spread && (
      <Tap reach={12} aria-expanded={isSpread} onPress={() => spread(!isSpread)}>
        <AppText size={13} style={styles.link}>
          {t(isSpread ? 'screen:form:ReadLess' : 'screen:listing:SeeAll')}
        </AppText>
      </Tap>
    )}
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: BASE, paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  title: { flexShrink: 1, flexGrow: 1 },
  link: { textTransform: 'uppercase' },
})
