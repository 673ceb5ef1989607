/*
 * Shows a few of a seller's plants below a heading with their number, and a button that opens the
 * whole list. A single plant is drawn large and without the button; otherwise the cards are of the
 * size for columns and wrap onto further lines.
 */
import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import type { Ids } from '../../store/paging.ts'
import { Icon } from '../ui/Icon.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { ListingTile } from './ListingTile.tsx'

const { COLORS } = materialTheme
/**
 * Outside of the component, so that each tile gets the same object on every draw.
 */
const fromProfile = { isFromProfile: true }

/** The newest plants on a seller's own page, with the way to all of them. */
export const SellerListingsPreview = ({ userId, ids }: { userId: string; ids: Ids }) => {
  // The total comes from the seller's page in the store and not from `ids`, which may hold fewer.
  // Until that page is there, the heading says 0.
  const numberOfItems = useSelector(state => state.user.pages[userId]?.numberOfItems ?? 0)
  // True for exactly one id: with an empty list the button to the whole list is still drawn.
  const isOnlyOne = ids.length === 1
  return (
    <View style={styles.section}>
      <AppText semiBold size={18} color={COLORS.PRIMARY} role="heading" style={styles.padded}>
        {t('screen:user:Listings', { numberOfItems })}
      </AppText>
      <View style={[styles.grid, isOnlyOne && styles.padded]}>
        {ids.map(id => (
          <ListingTile key={id} id={id} layout={isOnlyOne ? 'large' : 'column'} params={fromProfile} />
        ))}
      </View>
      {!isOnlyOne && (
        <Tap style={styles.more} onPress={() => push('ProfileUserListings', { userId })}>
          <AppText underline>{t('screen:form:ViewMore')}</AppText>
          <Icon family="Feather" name="chevron-down" size={16} color={COLORS.BLACK} />
        </Tap>
      )}
      <View style={styles.divider} />
    </View>
  )
}

/**
 * The section itself has no padding at its sides: the heading, the divider and a single large card
 * bring their own, while a grid of several cards reaches the edges.
 */
const styles = StyleSheet.create({
  section: { gap: BASE / 2 },
  padded: { paddingHorizontal: BASE },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  more: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  divider: { height: 1, marginHorizontal: BASE, marginVertical: BASE / 2, backgroundColor: COLORS.BORDER_COLOR },
})
