import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { coverUrl } from '../../domain/cover.ts'
import { findSortOption, getGenusFilter } from '../../domain/listings/filters.ts'
import { t } from '../../i18n/t.ts'
import { handleLinkAction } from '../../navigation/links.ts'
import { navigate } from '../../navigation/service.ts'
import { settings } from '../../settings.ts'
import type { HeroSlide } from '../../store/app.ts'

interface Props {
  slide: Partial<HeroSlide>
  isFirst: boolean
  size: { width: number; height: number }
  openPage: (url: string) => void
}

/** Leads where its link does; without one to the plants that people look at most, perhaps of one genus. */
function follow({ link, isExternalLink, genus }: Props['slide'], openPage: Props['openPage']) {
  if (link) return void handleLinkAction(link, isExternalLink ?? false, openPage)
  const searchFilters = { ...(genus && getGenusFilter(genus)), sort: findSortOption('trending') }
  navigate('SearchListingsResults', { searchFilters })
}

export const HomeSlide = ({ slide, isFirst, size, openPage }: Props) => (
  <Tap role="link" style={[styles.slide, size]} pressedStyle={styles.pressed} onPress={() => follow(slide, openPage)}>
    <Picture
      source={coverUrl(slide.cover) ?? settings.heroPictureUrl}
      contentFit="cover"
      loading="eager"
      priority={isFirst ? 'high' : 'low'}
      style={styles.picture}
    />
    <LinearGradient colors={shade} style={styles.shade} />
    <AppText bold size={25} color={materialTheme.COLORS.WHITE} numberOfLines={4}>
      {slide.title || t('screen:home:HeroeImageText1')}
    </AppText>
  </Tap>
)

/** White letters want a dark ground, whatever the picture. */
const shade = ['transparent', materialTheme.COLORS.DEEP_VEIL] as const

const styles = StyleSheet.create({
  slide: {
    justifyContent: 'flex-end',
    paddingHorizontal: BASE,
    paddingBottom: 2.5 * BASE,
    backgroundColor: materialTheme.COLORS.PRIMARY_LIGHT,
  },
  pressed: {},
  picture: { position: 'absolute', inset: 0 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%' },
})
