import { useCallback, useRef } from 'react'
import { Notice } from '../../components/selling/Notice.tsx'
import { CalendarSheet } from '../../components/ui/calendar/CalendarSheet.tsx'
import { DatePickerField } from '../../components/ui/form/DatePickerField.tsx'
import { memoPart } from '../../components/ui/form/memoPart.ts'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { isNilOrEmpty } from '../../domain/empty.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectFees } from '../../store/listings/listingSelectors.ts'
import type { FormOf } from './editorForm.ts'
import { PriceField } from './PriceField.tsx'
import { ReserveField } from './ReserveField.tsx'

const names = ['price', 'currency', 'reservePrice', 'auctionDate'] as const

interface Props {
  form: FormOf<(typeof names)[number]>
  isFrozen: boolean
  isMember: boolean
}

/** With what an auction begins, and when it ends. Once it is published, that stands. */
export const AuctionSection = memoPart(names, ({ form, isFrozen, isMember }: Props) => {
  const hasFees = useSelector(state => !isNilOrEmpty(selectFees(state)))
  const calendar = useRef<BottomSheetHandle>(null)
  const openCalendar = useCallback(() => calendar.current?.open(), [])
  return (
    <>
      <PriceField
        {...form.text('price')}
        label={t('screen:listing:StartingBidPriceLabel')}
        placeholder={t('screen:listing:StartingBidPricePlaceholder')}
        currency={form.values.currency}
        onChangeCurrency={form.change}
        disabled={isFrozen}
      />
      {hasFees && <Notice>{t('screen:listing:EditListingPricePreviewAuctionDisclaimer')}</Notice>}
      <ReserveField {...form.text('reservePrice')} isMember={isMember} disabled={isFrozen} />
      <DatePickerField
        {...form.value('auctionDate')}
        label={t('screen:listing:AuctionEndDateLabel')}
        placeholder={t('screen:listing:AuctionEndDatePlaceholder')}
        handleOpenDatePicker={openCalendar}
        disabled={isFrozen}
      />
      <CalendarSheet sheet={calendar} onConfirm={date => form.change('auctionDate', date)} />
      {!isFrozen && <Notice>{t('screen:listing:EditlistingPriceAuctionDisclaimer')}</Notice>}
    </>
  )
})
