import { StyleSheet } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { KlarnaMark } from '../../components/pictures/KlarnaMark.tsx'
import { Tap } from '../../components/Tap.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  /** A card is chosen: this is only a way back. */
  isAside: boolean
  onPress: () => void
}

/** Pays at once, in four parts. */
export const PayInFour = ({ isAside, onPress }: Props) => (
  <>
    <Tap style={[styles.button, isAside ? styles.aside : styles.first]} onPress={onPress}>
      <AppText bold={!isAside} underline={isAside} size={isAside ? 13 : undefined}>
        {t('screen:checkout:KlarnaCta')}
      </AppText>
      <KlarnaMark width={46} height={10} />
    </Tap>
    {!isAside && (
      <AppText muted center size={12}>
        {`— ${t('screen:form:Or')} —`}
      </AppText>
    )}
  </>
)

const styles = StyleSheet.create({
  button: {
    gap: BASE / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  first: { minHeight: 50, borderRadius: 8, backgroundColor: materialTheme.COLORS.KLARNA },
  aside: { minHeight: 44 },
})
