import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { GoSignInButton } from '../../components/users/GoSignInButton.tsx'
import { t } from '../../i18n/t.ts'

const reasons = [
  ['screen:myListings:IntlSellTitle', 'screen:myListings:IntlSellDesc'],
  ['screen:myListings:DirectSellTitle', 'screen:myListings:DirectSellDesc'],
  ['screen:myListings:SafeSellTitle', 'screen:myListings:SafeSellDesc'],
  ['screen:myListings:ShipSellTitle', 'screen:myListings:ShipSellDesc'],
] as const

/** Tells a visitor why to sell here. */
export const ConnectionScreen = () => {
  const { top } = useSafeAreaInsets()
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.page, { paddingTop: top + BASE }]}>
      <HighlightedTitle>{t('screen:myListings:WhySell')}</HighlightedTitle>
      <AppText p bold>
        {t('screen:myListings:WhySellDesc')}
      </AppText>
      <View style={styles.button}>
        <GoSignInButton label="screen:myListings:Sign" />
      </View>
      {reasons.map(([title, text]) => (
        <View key={title} style={[layoutStyles.shadow, styles.card]}>
          <AppText p bold>
            {t(title)}
          </AppText>
          <AppText>{t(text)}</AppText>
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { padding: BASE, gap: BASE },
  button: { alignSelf: 'center', marginVertical: BASE / 2 },
  card: { padding: BASE, gap: BASE / 4, borderRadius: 5 },
})
