/*
 * Turns the kind of sale and plant into small tags over a card's photo. The tags for auctions and
 * variegated plants open a search with their filter. Those for offers and for paying later only
 * inform, and a tap on them falls through to the card.
 */
import { StyleSheet, View } from 'react-native'
import { getListingTypeFilter, getVariegationFilter } from '../../domain/listings/filters.ts'
import type { ListingCardData } from '../../domain/listings/listingCard.ts'
import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { isOpen, push } from '../../navigation/service.ts'
import { LabelBadge } from './LabelBadge.tsx'

/** On top of the results in which the card may lie. */
const search = (searchFilters: SearchFilters) => () => {
  // A tag pressed within the results of its own filter does nothing, so the same page is not
  // stacked on itself.
  if (!isOpen('SearchListingsResults', { searchFilters })) push('SearchListingsResults', { searchFilters })
}

interface Props {
  listing: ListingCardData
  isResult: boolean
}

/** What kind of plant and sale it is. Some tags lead to more of the kind. */
export const ListingTags = ({ listing, isResult }: Props) => {
  const { listingType, variegation, canMakeOffers, canPayWithKlarna } = listing
  // Among results an auction does not mention offers; elsewhere it shows both tags.
  const isAuction = listingType === 'auction'
  return (
    <View style={styles.row}>
      {isAuction && (
        <LabelBadge text={t('screen:listing:Auction')} onPress={search(getListingTypeFilter(listingType))} />
      )}
      {canMakeOffers && !(isResult && isAuction) && <LabelBadge text={t('screen:listing:Offer')} />}
      {variegation === 'yes' && (
        <LabelBadge text={t('screen:home:Variegated')} onPress={search(getVariegationFilter(variegation))} />
      )}
      {isResult && canPayWithKlarna && <LabelBadge isKlarnaBadge text={t('screen:live:Klarna')} />}
    </View>
  )
}

/**
 * With 'box-none' only the tags take touches, and the gaps between them leave the card beneath
 * within reach.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', pointerEvents: 'box-none' } })
