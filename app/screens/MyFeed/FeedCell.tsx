/*
 * Turns the cells of the feed into elements: a string is the id of a listing, an object with a
 * card is content, and the others are dividers told apart by their key. The callbacks arrive
 * through the list's extraData, so they can change while the render function stays the same.
 */
import type { ListRenderItemInfo } from '@shopify/flash-list'
import { StyleSheet, View } from 'react-native'
import type { FeedCell as Cell } from '../../domain/discovery/feedGrid.ts'
import { t } from '../../i18n/t.ts'
import type { FeedCard } from '../../store/app.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserUserName } from '../../store/users/currentUserSelectors.ts'
import { FeedContentCard } from './FeedContentCard.tsx'
import { FeedDivider } from './FeedDivider.tsx'
import { FeedListingCard } from './FeedListingCard.tsx'

export type FeedCell = Cell<FeedCard>
/**
 * Whatever the list gets as extraData must have this shape; it is untyped there, so the compiler
 * does not check it.
 */
export interface FeedActions {
  openListing: (id: string) => void
  openPage: (url: string) => void
}

/**
 * A component of its own because it calls a hook, which content, a plain function with early
 * returns, must not do.
 */
const OtherListings = () => (
  <FeedDivider text={t('screen:myFeed:otherListings', { username: useSelector(selectCurrentUserUserName) })} />
)

const content = (cell: FeedCell, { openListing, openPage }: FeedActions) => {
  if (typeof cell === 'string') return <FeedListingCard id={cell} onPress={openListing} />
  if (cell.card) return <FeedContentCard card={cell.card} openPage={openPage} />
  return cell.key === 'newListings' ? <FeedDivider text={t('screen:myFeed:newListings')} /> : <OtherListings />
}

// Outside of the list: it draws its cells again when this function changes.
export const renderCell = ({ item, extraData }: ListRenderItemInfo<FeedCell>) => (
  <View style={typeof item !== 'string' && !item.card ? undefined : styles.cell}>{content(item, extraData)}</View>
)

/**
 * Cards are centred at their own width, while dividers go without this style and stretch across
 * the cell.
 */
const styles = StyleSheet.create({ cell: { alignItems: 'center' } })
