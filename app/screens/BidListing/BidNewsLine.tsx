/*
 * Shows up to two lines about a bid: the amount that was just taken, and below it how the bidder
 * stands now. Both are also joined into one announcement, so that they are read out together.
 */
import { View } from 'react-native'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { BidNews } from '../../domain/buying/bids.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme
/**
 * Each kind of news has its text key and its colour. The satisfies clause makes a new kind of
 * BidNews a type error until it has an entry here.
 */
const lines = {
  leads: ['screen:listing:CurrentBidder', COLORS.SUCCESS_DARK],
  outbid: ['screen:listing:Outbid', COLORS.URGENT],
  won: ['screen:listing:BidWon', COLORS.SUCCESS_DARK],
  undecided: ['screen:listing:BidUndecided', COLORS.SUCCESS_DARK],
  ended: ['screen:listing:AuctionEnded', undefined],
} as const satisfies Record<BidNews, unknown>

interface Props {
  news?: BidNews
  /** The bid that was taken just now, as one reads it. */
  placed?: string
}

/** Read out whenever it changes: others bid, too. */
export const BidNewsLine = ({ news, placed }: Props) => {
  const [key, color] = news ? lines[news] : []
  // Either place may stay empty; filter drops it, so the announcement gets no stray space.
  const texts = [placed && t('screen:listing:BidPlaced', { amount: placed }), key && t(key)]
  useAnnouncement(texts.filter(Boolean).join(' '))
  const [bid, text] = texts
  return (
    <View role="status" aria-live="polite">
      {bid && <AppText bold>{bid}</AppText>}
      {text && (
        <AppText bold color={color}>
          {text}
        </AppText>
      )}
    </View>
  )
}
