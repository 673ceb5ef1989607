/*
 * Turns the typed text into cents, adds the fees from the store and shows the result below the
 * price. The outer component defers the text and the inner one is memoized, and the two depend on
 * each other: while a digit is being drawn, the inner one still gets the old text and is skipped.
 */
import { memo, useDeferredValue } from 'react'
import { StyleSheet } from 'react-native'
import { Notice } from '../../components/selling/Notice.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { applyFees } from '../../domain/buying/buyerFee.ts'
import { isNilOrEmpty } from '../../domain/empty.ts'
import { formatMoney, readCents, usd } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectFees } from '../../store/listings/listingSelectors.ts'

/** What buyers within the country will see in place of this price. A typed digit shows at once, this a little later. */
export const RetailPrice = ({ typed }: { typed: string }) => <Retail typed={useDeferredValue(typed)} />

const Retail = memo(({ typed }: { typed: string }) => {
  const fees = useSelector(selectFees)
  // Without fees a total would be wrong, so neither the price nor the notice appears.
  if (isNilOrEmpty(fees)) return null
  // The total shows only above zero cents, while the notice stays for an empty field too.
  const amount = readCents(typed)
  const retail = applyFees(fees, false)(usd(amount))
  return (
    <>
      {amount > 0 && (
        <AppText role="status" aria-live="polite" style={styles.retail}>
          {t('screen:listing:EditListingPricePreview')} <AppText bold>{formatMoney(retail)}</AppText>
        </AppText>
      )}
      <Notice>{t('screen:listing:EditListingPricePreviewSelllDisclaimer')}</Notice>
    </>
  )
})

/**
 * The negative margin pulls the line up towards the price field it belongs to.
 */
const styles = StyleSheet.create({ retail: { marginTop: -BASE / 2, marginBottom: BASE } })
