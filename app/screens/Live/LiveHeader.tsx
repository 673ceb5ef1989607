import { StyleSheet, View } from 'react-native'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const { PRIMARY, SECONDARY, WHITE } = materialTheme.COLORS

/** The name of the app, and the way to one's own shows. */
export const LiveHeader = () => (
  <View style={styles.bar}>
    <UnseenTitle>{t('screen:tabs:Live')}</UnseenTitle>
    <WordmarkLogo width={140} height={25} />
    <Tap role="link" reach={reachOf(pill - 2)} style={styles.pill} onPress={() => navigate('MyLives')}>
      <AppText bold size={12} color={PRIMARY}>
        {t('screen:live:MyLives')}
      </AppText>
    </Tap>
  </View>
)

const pill = 34
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    paddingHorizontal: BASE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pill: {
    minHeight: pill,
    paddingHorizontal: BASE,
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: pill / 2,
    borderColor: SECONDARY,
    backgroundColor: WHITE,
  },
})
