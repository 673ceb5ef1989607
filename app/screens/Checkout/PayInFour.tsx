import { StyleSheet } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { KlarnaMark } from '../../components/pictures/KlarnaMark.tsx'
import { Tap } from '../../components/Tap.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

/** Pays at once, in four parts. */
export const PayInFour = ({ onPress }: { onPress: () => void }) => (
  <>
    <Tap style={styles.button} onPress={onPress}>
      <AppText bold>{t('screen:checkout:KlarnaCta')}</AppText>
      <KlarnaMark width={46} height={10} />
    </Tap>
    <AppText muted center size={12}>
      {`— ${t('screen:form:Or')} —`}
    </AppText>
  </>
)

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    gap: BASE / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: materialTheme.COLORS.KLARNA,
  },
})
