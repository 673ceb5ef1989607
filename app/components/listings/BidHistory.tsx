import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectBidHistory, selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { layoutStyles } from '../ui/layoutStyles.ts'
import type { BottomSheetHandle } from '../ui/sheets/BottomSheet.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { BidHistorySheet } from './BidHistorySheet.tsx'
import { BidRow } from './BidRow.tsx'

const { COLORS } = materialTheme
const shown = 2

/** The bids on an auction: the newest two, and all of them in a sheet. */
export const BidHistory = ({ listingId }: { listingId: string }) => {
  const history = useSelector(selectBidHistory(listingId))
  const currency = useSelector(selectListingPrice(listingId))?.currency
  const sheet = useRef<BottomSheetHandle>(null)
  if (history.length === 0) return null

  const hasMore = history.length > shown
  const open = () => sheet.current?.open()
  const title = t('screen:listing:PreviousBids', { count: history.length })
  return (
    <>
      {/* The whole block for fingers, the link in it for screen readers and keys. */}
      <Tap
        role="presentation"
        accessible={false}
        tabIndex={-1}
        disabled={!hasMore}
        style={[styles.block, hasMore && [layoutStyles.shadow, styles.raised]]}
        onPress={open}
      >
        <AppText role="heading" semiBold size={16} style={styles.title}>
          {title}
        </AppText>
        <View role="table" aria-label={title} style={styles.rows}>
          {history.slice(0, shown).map((bid, place) => (
            <View key={history.length - place} style={hasMore && place === shown - 1 && styles.faded}>
              <BidRow bid={bid} currency={currency} />
            </View>
          ))}
        </View>
        {hasMore && (
          <Tap style={styles.more} onPress={open}>
            <AppText center underline>
              {t('screen:listing:ShowMoreHistory')}
            </AppText>
          </Tap>
        )}
      </Tap>
      <BidHistorySheet sheet={sheet} history={history} currency={currency} />
    </>
  )
}

const styles = StyleSheet.create({
  block: { marginVertical: BASE / 2 },
  raised: { borderRadius: 8, overflow: 'hidden' },
  title: {
    paddingHorizontal: BASE / 2,
    paddingVertical: BASE / 4,
    borderLeftWidth: 4,
    borderLeftColor: COLORS.PRIMARY,
    backgroundColor: COLORS.GREY,
  },
  rows: { paddingHorizontal: BASE / 2, paddingTop: BASE / 4 },
  faded: { height: 30, overflow: 'hidden', opacity: 0.25 },
  more: { minHeight: 44, justifyContent: 'center' },
})
