import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Svg from 'react-native-svg'
import { Icon } from '../../components/ui/Icon.tsx'
import { greens } from '../../components/ui/pictures/greens.ts'
import { Leaf } from '../../components/ui/pictures/Leaf.tsx'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const { COLORS } = materialTheme

/** The bar above the feed. */
export const FeedHeader = ({ logoClickHandler }: { logoClickHandler: () => void }) => {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <Tap role="link" style={styles.part} onPress={() => navigate('CurateYourFeed')}>
        <Svg width={18} height={20} viewBox="0 0 18 20">
          <Leaf at={[4, 19]} turn={25} length={19} halves={[greens.deep, greens.mid]} />
        </Svg>
        <AppText size={12}>{t('screen:myFeed:Follow')}</AppText>
      </Tap>
      <Tap aria-label="Fernquill" style={[styles.part, styles.logo]} onPress={logoClickHandler}>
        <WordmarkLogo aria-hidden width="100%" height={20} />
      </Tap>
      <Tap role="link" style={[styles.part, styles.right]} onPress={() => navigate('MyWishList')}>
        <AppText size={12}>{t('screen:myFeed:Favorites')}</AppText>
        <Icon family="Feather" name="heart" size={18} color={COLORS.PRIMARY} />
      </Tap>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: BASE, backgroundColor: COLORS.WHITE },
  // In large type the logo gives way.
  part: { flexGrow: 1, flexBasis: 80, height: 48, gap: 5, flexDirection: 'row', alignItems: 'center' },
  logo: { flexShrink: 1, justifyContent: 'center' },
  right: { justifyContent: 'flex-end' },
})
