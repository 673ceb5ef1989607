/*
 * Pairs a price input with a sheet of currencies. The input shows the current label and, when that
 * is tapped, opens the sheet through a ref; a choice goes straight to onChangeCurrency, so the
 * currency is held by the parent and not here.
 */
import { useCallback, useRef } from 'react'
import { ActionSheetSelect } from '../../components/ui/form/ActionSheetSelect.tsx'
import { memoField } from '../../components/ui/form/memoField.ts'
import { PriceInput } from '../../components/ui/form/PriceInput.tsx'
import type { ActionSheetHandle } from '../../components/ui/sheets/ActionSheet.tsx'
import { getCurrenciesEditListing, type USDCurrency } from '../../domain/currencies.ts'
import { t } from '../../i18n/t.ts'

interface Props extends React.ComponentProps<typeof PriceInput> {
  label: string
  currency: typeof USDCurrency
  /**
   * The name comes first and is 'currency' here, which lets a form's own change function be passed
   * in as it is.
   */
  onChangeCurrency: (name: string, currency: typeof USDCurrency) => void
}

/**
 * Built once when the module loads, so the sheet gets the same array at each render.
 */
const currencies = getCurrenciesEditListing()

/** What a plant costs, in dollars and cents, after the currency, which opens what to choose from. */
export const PriceField = memoField(({ currency, onChangeCurrency, ...field }: Props) => {
  const sheet = useRef<ActionSheetHandle>(null)
  // Kept stable across renders. Before the sheet is mounted the ref is null, and a tap then does
  // nothing.
  const openCurrencies = useCallback(() => sheet.current?.show(), [])
  return (
    <>
      <PriceInput
        {...field}
        keyboardType="decimal-pad"
        currencyLabel={currency.label}
        handleOpenCurrencyOptions={openCurrencies}
      />
      <ActionSheetSelect
        name="currency"
        label={t('screen:listing:EditListingPriceCurrencyLabel')}
        items={currencies}
        onChangeSelectedValue={onChangeCurrency}
        actionsheetRef={sheet}
      />
    </>
  )
})
