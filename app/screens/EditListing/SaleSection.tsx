/*
 * Lays out the price, the total for buyers, the stock and the switch for offers, each bound to the
 * form by name. It keeps no state: changes go into the form, and the total follows from the price
 * found there.
 */
import { Notice } from '../../components/selling/Notice.tsx'
import { CheckboxField } from '../../components/ui/form/CheckboxField.tsx'
import { memoPart } from '../../components/ui/form/memoPart.ts'
import { NumberStepperField } from '../../components/ui/form/NumberStepperField.tsx'
import { t } from '../../i18n/t.ts'
import type { FormOf } from './editorForm.ts'
import { PriceField } from './PriceField.tsx'
import { RetailPrice } from './RetailPrice.tsx'

/**
 * The one list from which both the type of the form and the values given to memoPart come, so a
 * value added here reaches both.
 */
const names = ['price', 'currency', 'stock', 'canMakeOffers'] as const

interface Props {
  form: FormOf<(typeof names)[number]>
  /**
   * A published listing may go down to a stock of 0, any other stops at 1. listingRules sets the
   * same limits, and the two have to agree.
   */
  isPublished: boolean
  /** Somebody bought, or another device wrote it, since the editor was opened. */
  hasNewStock: boolean
}

/** What a plant on sale costs, and how many there are. */
export const SaleSection = memoPart(names, ({ form, isPublished, hasNewStock }: Props) => (
  <>
    <PriceField
      {...form.text('price')}
      label={t('screen:listing:PriceLabel')}
      placeholder={t('screen:listing:EditListingPricingFormpriceplaceholder')}
      currency={form.values.currency}
      onChangeCurrency={form.change}
    />
    <RetailPrice typed={form.values.price} />
    <NumberStepperField
      {...form.value('stock')}
      label={t('screen:listing:StockLabel')}
      size={16}
      minValue={isPublished ? 0 : 1}
    />
    {hasNewStock && (
      <Notice role="status" aria-live="polite">
        {t('screen:listing:StockHasChanged')}
      </Notice>
    )}
    <CheckboxField
      {...form.tick('canMakeOffers')}
      label={t('screen:listing:EditListingPriceStepAllowOfffers')}
      small
      iconRight
      hideDivider
    />
  </>
))
