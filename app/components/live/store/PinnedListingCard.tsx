import { StyleSheet, View } from 'react-native'
import { Pulse } from '../../../device/appearance/Pulse'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getLiveListingDesc } from '../../../domain/live/listingDesc.ts'
import { formatMoney, usd } from '../../../domain/money.ts'
import { tiedTitle } from '../../../domain/tiedTitle.ts'
import { BindingButton } from '../../ui/BindingButton.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { AuctionPriceTag } from '../auction/AuctionPriceTag.tsx'
import { StartAuctionButton } from '../auction/StartAuctionButton.tsx'
import { useListings } from '../channel/ListingsProvider.tsx'
import { useSending } from '../useSending.ts'
import { PlantCover } from './PlantCover.tsx'
import { usePlantState } from './usePlantState.ts'

/** What everybody has on screen, for those who can take it off. */
export const PinnedListingCard = () => {
  const { currentListing } = useListings()
  // What was about to be pressed for one plant is not pressed for the next.
  return currentListing ? <Card key={currentListing.listingId} plant={currentListing} /> : null
}

const Card = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title, price } = plant
  const { unpinListing } = useListings()
  const unpin = useSending(() => unpinListing(plant))
  const state = usePlantState(plant)
  const isUnderWay = state === 'running' || state === 'ending'
  return (
    <View role="region" aria-label={`On screen: ${title}`} style={styles.card}>
      <View style={styles.row}>
        <Pulse kind="grow" duration={650}>
          <PlantCover listingId={listingId} size={40} />
        </Pulse>
        <View style={styles.words}>
          <AppText size={15} numberOfLines={2}>
            {tiedTitle(title)}
          </AppText>
          <AppText muted>{`${formatMoney(usd(price ?? 0), true)} ${getLiveListingDesc(plant)}`}</AppText>
        </View>
      </View>
      {isUnderWay ? (
        <View style={styles.tag}>
          <AuctionPriceTag plant={plant} />
        </View>
      ) : (
        <View style={styles.row}>
          <BindingButton {...look} title="Unpin" {...unpin} />
          <StartAuctionButton {...look} plant={plant} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: BASE / 2, padding: BASE / 2, borderRadius: 9, backgroundColor: materialTheme.COLORS.GREY_LIGHT },
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  words: { flex: 1 },
  tag: { alignItems: 'center' },
  action: { width: 'auto', flex: 1 },
})
const look = { secondary: true, noPadding: true, height: 44, fontSize: 12, containerStyle: styles.action }
