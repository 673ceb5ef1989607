import { StyleSheet, type ViewStyle } from 'react-native'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { Icon } from '../ui/Icon.tsx'
import { reachOf, Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

/** Looks like a field and leads to the page where one types. */
export const SearchBar = ({ height }: { height: number }) => {
  const text = t('screen:listing:SearchListing')
  return (
    <Tap
      role="link"
      aria-label={text}
      reach={reachOf(height)}
      style={[styles.bar, frosted, { height }]}
      onPress={() => navigate('SearchListingsByText')}
    >
      <AppText muted numberOfLines={1} style={styles.text}>
        {text}
      </AppText>
      <Icon family="Feather" name="search" size={20} color={COLORS.PRIMARY} />
    </Tap>
  )
}

/** Where a browser can, it hides the words that pass beneath; phones leave it out. */
const frosted = { backdropFilter: 'blur(6px)' } as ViewStyle

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    marginHorizontal: BASE,
    paddingHorizontal: BASE / 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.MUTED,
    borderRadius: 5,
    backgroundColor: COLORS.LIGHT_VEIL,
  },
  text: { flex: 1 },
})
