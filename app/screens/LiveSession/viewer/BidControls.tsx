/*
 * Shows the panel's means of bidding on one plant, according to the stage of its auction: a notice
 * before it starts, the custom bid and the slide while it runs, the result or the payment
 * afterwards. Plant and amount come from the parent, which is told through hold when a finger
 * takes the slide and when it lets go. Bids leave through the shared bidding context, so the sheet
 * for custom bids and this panel work on the same state.
 */
import { StyleSheet, View } from 'react-native'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { VideoPill } from '../../../components/live/VideoPill.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { getBidStage } from '../../../domain/live/bidStage.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { formatDollars } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { selectAgreedOrder } from '../../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { askToBid } from './askToBid.ts'
import { useBidding } from './BidProvider.tsx'
import { PayWonPlant } from './PayWonPlant.tsx'
import { SlideButton } from './slideButton/SlideButton.tsx'

/** What a slide would bid, and for what. */
export interface Stake {
  readonly plant: LiveListingEvent
  /** Dollars. */
  readonly amount: number
}

interface Props extends Stake {
  /** A finger is on the slide: it stays as it is until that lets go. */
  isHeld: boolean
  /**
   * Called with the stake when a slide starts and with nothing when it ends. What the finger began
   * with is thus known to the parent and can be kept in place of newer values.
   */
  hold: (stake?: Stake) => void
}

/** The ways to bid, or why there are none now. */
export const BidControls = ({ plant, amount, isHeld, hold }: Props) => {
  const { listingId, liveId = '' } = plant
  const { auctionIsOver } = useListings()
  // The stage depends on the time as well as on the plant, so it is worked out against the clock
  // and can change with no new event from the room.
  const stage = useClock(now => getBidStage(plant, auctionIsOver, now))
  const { bid, openCustomBidModal } = useBidding()
  // Hosts see the controls of their own show, but both ways to bid are disabled for them.
  const isHost = useSelector(state => selectHostId(liveId)(state) === selectCurrentUserId(state))
  const offer = { listingId, bidAmount: amount }

  // A held slide outranks the stage here and below. Returning something else would unmount the
  // button under the finger, and the slide would end without its callbacks.
  if (stage === 'waiting' && !isHeld)
    return (
      <View style={styles.waiting}>
        <AppText bold center color={TRUE_BLACK} numberOfLines={1} adjustsFontSizeToFit>
          {t('screen:live:WaitingForAuctionStarting')}
        </AppText>
      </View>
    )
  // Reached by everybody when the auction ends; AuctionOver then tells the winner from the rest by
  // whether there is an agreed order for the plant.
  if (stage === 'over' && !isHeld) return <AuctionOver listingId={listingId} />
  // A completed slide bids at once, while a mere tap asks first, since a tap happens more easily
  // by accident. The slide's title drops the word for amounts from 1000 on to save room: 950 reads
  // "Bid" and the sum, 1000 just the sum.
  return (
    <View style={styles.row}>
      <Button
        noPadding
        title={t('screen:live:SubmitCustomBid')}
        disabled={isHost}
        height={44}
        fontSize={16}
        primaryColor={SECONDARY}
        primaryTextColor={PRIMARY}
        containerStyle={[styles.custom, isHost && styles.off]}
        onPress={openCustomBidModal}
      />
      <SlideButton
        title={amount < 1000 ? `Bid ${formatDollars(amount)}` : formatDollars(amount)}
        disabled={isHost}
        onSlideStart={() => hold({ plant, amount })}
        onSlideEnd={() => hold()}
        onReachedToEnd={() => bid(offer)}
        onPress={() => askToBid({ plant, amount }, () => bid(offer))}
      />
    </View>
  )
}

/** Its winner finds here what is left to pay. */
const AuctionOver = ({ listingId }: { listingId: string }) =>
  useSelector(selectAgreedOrder(listingId)) ? (
    <PayWonPlant listingId={listingId} />
  ) : (
    <VideoPill>{t('screen:live:AuctionEnd')}</VideoPill>
  )

/**
 * These stand below the components that use them, which works because components read them on
 * rendering, after the module has loaded. Code that runs on loading must come after this line, as
 * the styles do.
 */
const { PRIMARY, SECONDARY, TIP, TRUE_BLACK } = materialTheme.COLORS

const styles = StyleSheet.create({
  waiting: {
    minHeight: 44,
    paddingHorizontal: BASE / 2,
    borderRadius: 25,
    justifyContent: 'center',
    backgroundColor: TIP,
  },
  row: { flexDirection: 'row', gap: BASE / 2 },
  custom: { width: 96 },
  off: { opacity: 0.55 },
})
