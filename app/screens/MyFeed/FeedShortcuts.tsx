import { StyleSheet, View } from 'react-native'
import { TrendingSearches } from '../../components/discovery/TrendingSearches.tsx'
import { openEditor } from '../../components/selling/openEditor.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppLogo } from '../../components/ui/pictures/AppLogo.tsx'
import { PottedPlant } from '../../components/ui/pictures/PottedPlant.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

const { COLORS } = materialTheme
const size = 36

/** To one's own plants, profile and orders, and to what many look for. */
export const FeedShortcuts = () => {
  const userId = useSelector(selectCurrentUserId)
  const shortcut = { role: 'link', reach: reachOf(size) } as const
  return (
    <View style={styles.row}>
      <Tap
        {...shortcut}
        aria-label={t('screen:myListings:CreateListing')}
        style={[styles.circle, styles.filled]}
        onPress={() => openEditor()}
      >
        <Icon family="Feather" name="dollar-sign" size={18} color={COLORS.WHITE} />
      </Tap>
      <Tap
        {...shortcut}
        aria-label={t('screen:user:ProfileLabel')}
        style={styles.circle}
        // Whoever is quicker than their record finds the way to it on the tab.
        onPress={() => (userId ? navigate('ProfileModal', { userId }) : navigate('Menu'))}
      >
        <AppLogo width={22} height={17} />
      </Tap>
      <Tap
        {...shortcut}
        aria-label={t('screen:user:MyOrders')}
        style={styles.circle}
        onPress={() => navigate('MyBookings')}
      >
        <PottedPlant width={26} height={26} />
      </Tap>
      <View style={styles.rule} />
      <View style={styles.searches}>
        <TrendingSearches isInMyFeed />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, paddingLeft: BASE },
  circle: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.PRIMARY,
    borderRadius: size / 2,
    backgroundColor: COLORS.WHITE,
  },
  filled: { backgroundColor: COLORS.PRIMARY },
  rule: { width: StyleSheet.hairlineWidth, height: 34, marginLeft: BASE / 4, backgroundColor: COLORS.BLACK },
  searches: { flex: 1 },
})
