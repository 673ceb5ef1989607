import { use, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useOpenCheckout } from '../../components/buying/useOpenCheckout.ts'
import { useHeldUnits } from '../../components/listings/useHeldUnits.ts'
import { prepareLikely } from '../../components/ui/page/onDemand.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { BuyBarContent } from './BuyBarContent.tsx'
import { BuyBarWaiting } from './BuyBarWaiting.tsx'
import { PayInFourBanner } from './PayInFourBanner.tsx'
import { type QuantitySelectHandle, QuantitySelectModal } from './QuantitySelectModal.tsx'
import { useBuyBar } from './useBuyBar.ts'
import { useSettledListing } from './useSettledListing.ts'
import { useStock } from './useStock.ts'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  /** With what the page was opened. */
  params: ListingPage
}

/**
 * The bar at the bottom: what this person may do now to get the plant. It can stand there while the listing is still
 * being read, so that nothing moves when it comes.
 */
export const ListingFooter = ({ listingId, params }: Props) => {
  useEffect(prepareLikely, [])
  const bar = useBuyBar(listingId, params)
  const isHeld = useHeldUnits(listingId) > 0
  const refresh = useSettledListing(listingId, bar.kind === 'bid' || isHeld)
  const quantitySheet = useRef<QuantitySelectHandle>(null)
  const currentStock = useStock(listingId) ?? 0
  const open = useOpenCheckout()
  const edge = use(SafeAreaInsetsContext)?.bottom ?? 0
  if (bar.kind === 'none') return null

  const bookingId = bar.kind === 'buy' ? bar.bookingId : undefined
  const openCheckout = (quantity: number) => open({ listingId, quantity, bookingId })
  const buy = () => {
    if (bar.kind !== 'buy') return
    if (bar.quantity !== 'ask') return openCheckout(bar.quantity)
    refresh()
    quantitySheet.current?.openModal()
  }
  const hasPayInFour = 'hasPayInFour' in bar && bar.hasPayInFour

  return (
    <View style={[styles.bar, { paddingBottom: Math.max(0, edge - BASE / 2) }]}>
      {hasPayInFour && (
        <View style={styles.banner}>{bar.kind === 'buy' && <PayInFourBanner handleBuyNow={buy} />}</View>
      )}
      <View style={styles.row}>
        {bar.kind === 'frame' ? (
          <BuyBarWaiting listingId={listingId} bookingId={params?.bookingId} />
        ) : (
          <BuyBarContent listingId={listingId} bar={bar} buy={buy} />
        )}
      </View>
      <QuantitySelectModal
        ref={quantitySheet}
        currentStock={bar.kind === 'buy' ? currentStock : 0}
        onConfirm={openCheckout}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: 1,
    borderTopColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  banner: { minHeight: 49, justifyContent: 'flex-end', paddingHorizontal: BASE },
  // In large type the button takes a line of its own.
  row: {
    minHeight: 95,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: BASE,
    rowGap: BASE / 2,
    padding: BASE,
    paddingVertical: BASE / 2,
  },
})
