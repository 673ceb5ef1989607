import { StyleSheet } from 'react-native'
import { AuctionCountdown } from '../../../components/live/auction/AuctionCountdown.tsx'
import { BidInfo } from '../../../components/live/auction/BidInfo.tsx'
import { useRoom } from '../../../components/live/channel/useRoom.ts'
import { Button } from '../../../components/ui/Button.tsx'
import { PriceInput } from '../../../components/ui/form/PriceInput.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../../components/ui/sheets/SheetBar.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { getAmountToBeat } from '../../../domain/live/bidding.ts'
import { formatDollars, readDollars } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { BidProblem } from './BidProblem.tsx'
import { useBidding } from './BidProvider.tsx'

/** Where one types how much to bid. */
export const CustomBidSheet = () => {
  const { customBidModal, closeCustomBidModal } = useBidding()
  const title = t('screen:live:MakeBidLabel')
  return (
    <ScreenSheet
      isFitted
      aria-label={title}
      isOpen={customBidModal}
      close={closeCustomBidModal}
      bar={<SheetBar bold title={title} onClose={closeCustomBidModal} />}
    >
      <CustomBid />
    </ScreenSheet>
  )
}

const CustomBid = () => {
  const { typed, type, bid, failure, isSending } = useBidding()
  const plant = useRoom(({ plants, currentId = '' }) => plants[currentId])
  const toBeat = useRoom(getAmountToBeat)
  const bidAmount = readDollars(typed)
  const isLow = bidAmount > 0 && bidAmount <= toBeat
  const room = useBottomRoom()
  const submit = () => {
    if (plant && bidAmount > 0 && !isLow && !isSending) bid({ listingId: plant.listingId, bidAmount })
  }
  return (
    <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.content, room]}>
      {plant && <AuctionCountdown isBig plant={plant} />}
      <BidInfo isLight />
      <BidProblem why={isLow ? 'low' : failure} />
      <AppText center>{t('screen:live:BidMoreThan', { amount: formatDollars(toBeat) })}</AppText>
      <PriceInput
        autoFocus
        name="bidAmount"
        aria-label={t('screen:live:YourBid')}
        currencyLabel="$"
        value={typed}
        onChangeText={(_, text) => type(text)}
        submitBehavior="submit"
        onSubmitEditing={submit}
      />
      <Button title={t('screen:live:SubmitBid')} loading={isSending} onPress={submit} />
    </KeyboardScroll>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: BASE, gap: BASE / 2 } })
