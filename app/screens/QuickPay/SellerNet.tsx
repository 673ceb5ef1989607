import { SellerReceives } from '../../components/selling/SellerReceives.tsx'
import { askedDollars } from '../../components/ui/form/fieldRules.ts'
import { readDollars } from '../../domain/money.ts'
import { invoiceSellerNet } from '../../domain/selling/invoiceSums.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectFees } from '../../store/listings/listingSelectors.ts'

/** What is left to the seller of one plant at the price that is being typed. */
export const SellerNet = ({ typed }: { typed: string }) => {
  const fees = useSelector(selectFees)
  const hasFullFees = useSelector(({ invoiceLines }) => invoiceLines.hasFullFeesForSeller)
  const net = askedDollars.isValidSync(typed)
    ? invoiceSellerNet(readDollars(typed) * 100, hasFullFees, fees)
    : undefined
  return <SellerReceives net={net} />
}
