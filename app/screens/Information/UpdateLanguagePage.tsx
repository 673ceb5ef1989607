import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { FrenchFlag, UnitedStatesFlag } from './flags.tsx'

const { COLORS } = materialTheme

const languages = [
  { label: 'screen:language:USEnglish', value: 'en', flag: <UnitedStatesFlag /> },
  { label: 'screen:language:French', value: 'fr', flag: <FrenchFlag /> },
] as const

interface Props {
  lang: string
  isLoading: boolean
  updateLang: (lang: string) => void
}

export const UpdateLanguagePage = ({ lang, isLoading, updateLang }: Props) => (
  <ScreenFrame back isModal>
    <View style={styles.heading}>
      <HighlightedTitle>{t('screen:language:Title')}</HighlightedTitle>
      {isLoading && <ActivityIndicator size="large" color={COLORS.PRIMARY} aria-label={t('screen:listing:Loading')} />}
    </View>
    <View role="radiogroup" aria-label={t('screen:language:Title')}>
      {languages.map(({ label, value, flag }) => (
        <Tap
          key={value}
          role="radio"
          aria-checked={value === lang}
          disabled={isLoading}
          style={styles.row}
          onPress={() => updateLang(value)}
        >
          {flag}
          <AppText p muted={isLoading} style={styles.label}>
            {t(label)}
          </AppText>
          {value === lang && <Icon family="Feather" name="check" size={22} color={COLORS.PRIMARY} />}
        </Tap>
      ))}
    </View>
  </ScreenFrame>
)

const styles = StyleSheet.create({
  heading: { gap: BASE, paddingBottom: BASE },
  row: {
    minHeight: 56,
    gap: BASE,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
  },
  label: { flex: 1 },
})
