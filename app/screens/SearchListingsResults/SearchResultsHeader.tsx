import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Icon } from '../../components/ui/Icon.tsx'
import type { IconSource } from '../../components/ui/iconFamilies.ts'
import { leave } from '../../components/ui/page/leave.ts'
import { useShare } from '../../components/ui/share/useShare.ts'
import { Tap, type TapProps } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { pathOfSearch } from './pathOfSearch.ts'
import { titleOf } from './titleOf.ts'

const { COLORS } = materialTheme

interface Props {
  search: SearchFilters
  /** Something was chosen beside the search. */
  isFiltered: boolean
  openFilters: () => void
}

/** Which search it is, and what one can do with it. */
export const SearchResultsHeader = ({ search, isFiltered, openFilters }: Props) => {
  const { top } = useSafeAreaInsets()
  const searchTitle = titleOf(search)
  const placeholder = t('screen:listing:SearchPlaceholder')
  const share = useShare(pathOfSearch(search), link =>
    t('screen:listing:SearchShareIntro', { searchTitle, link }).trimStart(),
  )

  return (
    <View style={[styles.bar, { paddingTop: top + BASE / 2 }]}>
      <BarButton aria-label={t('screen:form:Back')} icon="chevron-left" size={28} onPress={leave} />
      <Tap
        role="link"
        aria-label={[placeholder, searchTitle].filter(Boolean).join(', ')}
        style={styles.field}
        onPress={() => navigate('SearchListingsByText')}
      >
        <Icon family="Feather" name="search" size={16} color={COLORS.MUTED} />
        <AppText muted={!searchTitle} numberOfLines={1} style={styles.words}>
          {searchTitle || placeholder}
        </AppText>
      </Tap>
      <BarButton {...share} aria-label={t('screen:form:Share')} icon="share" color={COLORS.PRIMARY} />
      <BarButton
        aria-label={t(isFiltered ? 'screen:listing:FiltersInUse' : 'screen:listing:SearchListingResultsFilters')}
        icon="sliders"
        onPress={openFilters}
      >
        {isFiltered && <View style={styles.dot} />}
      </BarButton>
    </View>
  )
}

interface BarButtonProps extends TapProps {
  'aria-label': string
  icon: Extract<IconSource, { family: 'Feather' }>['name']
  size?: number
  color?: string
}
const BarButton = ({ icon, size = 20, color = COLORS.ICON, children, ...rest }: BarButtonProps) => (
  <Tap {...rest} style={styles.button}>
    <Icon family="Feather" name={icon} size={size} color={color} />
    {children}
  </Tap>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: BASE / 2,
    paddingHorizontal: BASE / 4,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    height: 44,
    gap: BASE / 2,
    paddingHorizontal: BASE * 0.75,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 22,
    backgroundColor: COLORS.GREY,
  },
  words: { flex: 1 },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 10,
    height: 10,
    borderWidth: 1,
    borderColor: COLORS.WHITE,
    borderRadius: 5,
    backgroundColor: COLORS.ORANGE,
  },
})
