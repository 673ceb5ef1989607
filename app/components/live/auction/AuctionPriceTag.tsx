import { StyleSheet, View } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { formatMoney, getMoneyToCents, usd } from '../../../domain/money.ts'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { useAuctions } from '../channel/useAuctions.ts'
import { AuctionCountdown } from './AuctionCountdown.tsx'
import { PulsingText } from './PulsingText.tsx'

const { COLORS } = materialTheme

/** What an auctioned plant costs by now, yellow for whoever leads, and how long one can bid for it. */
export const AuctionPriceTag = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, price = 0 } = plant
  const { winBid, isCurrentWinner } = useAuctions()
  // The bids are those for the plant on screen.
  const isBidFor = winBid.listingId === listingId && winBid.bidAmount > 0
  return (
    <View style={styles.tag}>
      <View style={[styles.price, isBidFor && isCurrentWinner && styles.mine]}>
        <PulsingText noStrokedText size={14} color={COLORS.PRIMARY}>
          {formatMoney(usd(isBidFor ? getMoneyToCents(winBid.bidAmount) : price), true)}
        </PulsingText>
      </View>
      <AuctionCountdown plant={plant} />
    </View>
  )
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 4,
    padding: BASE / 4,
    borderRadius: 5,
    backgroundColor: COLORS.WHITE,
  },
  price: { paddingHorizontal: BASE / 2, borderRadius: 2, backgroundColor: COLORS.SECONDARY },
  mine: { backgroundColor: COLORS.TIP },
})
