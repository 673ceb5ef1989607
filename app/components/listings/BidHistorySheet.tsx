import { FlashList } from '@shopify/flash-list'
import { StyleSheet, View } from 'react-native'
import type { Bid } from '../../domain/buying/bids.ts'
import { t } from '../../i18n/t.ts'
import { BottomSheet, type BottomSheetHandle } from '../ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../ui/sheets/SheetBar.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { BidRow } from './BidRow.tsx'

interface Props {
  sheet: React.RefObject<BottomSheetHandle | null>
  history: readonly Bid[]
  currency?: string
}

/** All bids on an auction. */
export const BidHistorySheet = ({ sheet, history, currency }: Props) => {
  const title = t('screen:listing:History')
  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={200}
      bar={<SheetBar title={title} onClose={() => sheet.current?.close()} />}
    >
      <View style={styles.legend}>
        <View style={styles.dot} />
        <AppText>{t('screen:listing:AutomaticBids')}</AppText>
      </View>
      <View role="table" aria-label={title} style={styles.fill}>
        <FlashList
          data={history}
          // New bids come in at the top, and are what one watches for.
          keyExtractor={(_, place) => String(history.length - place)}
          showsVerticalScrollIndicator={false}
          maintainVisibleContentPosition={{ disabled: true }}
          contentContainerStyle={styles.rows}
          renderItem={({ item }) => <BidRow bid={item} currency={currency} />}
        />
      </View>
    </BottomSheet>
  )
}

const { COLORS } = materialTheme
const dot = 12
const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    marginHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.DEFAULT,
  },
  dot: { width: dot, height: dot, borderRadius: dot / 2, backgroundColor: COLORS.SUCCESS_DARK },
  fill: { flex: 1 },
  rows: { paddingHorizontal: BASE, paddingBottom: 2 * BASE },
})
