import { StyleSheet, View } from 'react-native'
import { Pulse } from '../../../device/appearance/Pulse'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getLiveListingDesc } from '../../../domain/live/listingDesc.ts'
import { formatMoney, usd } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { Button } from '../../ui/Button.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { AuctionPriceTag } from '../auction/AuctionPriceTag.tsx'
import { useListings } from '../channel/ListingsProvider.tsx'
import { PlantCover } from './PlantCover.tsx'
import { usePlantState } from './usePlantState.ts'

/** What everybody has on screen, for those who can take it off. */
export const PinnedListingCard = () => {
  const { currentListing } = useListings()
  return currentListing ? <Card plant={currentListing} /> : null
}

const Card = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title, price, isAuction, auctionTimer } = plant
  const { unpinListing, startAuction } = useListings()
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
            {title}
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
          <Action title="Unpin" onPress={() => void unpinListing(plant)} />
          {isAuction && !!auctionTimer && state === 'free' && (
            <Action title={t('screen:live:StartAuction')} onPress={() => void startAuction(plant)} />
          )}
        </View>
      )}
    </View>
  )
}

const Action = (props: { title: string; onPress: () => void }) => (
  <Button secondary noPadding height={44} fontSize={12} containerStyle={styles.action} {...props} />
)

const styles = StyleSheet.create({
  card: { gap: BASE / 2, padding: BASE / 2, borderRadius: 9, backgroundColor: materialTheme.COLORS.GREY_LIGHT },
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  words: { flex: 1 },
  tag: { alignItems: 'center' },
  action: { width: 'auto', flex: 1 },
})
