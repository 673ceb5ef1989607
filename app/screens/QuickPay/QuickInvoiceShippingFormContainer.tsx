import { StackActions, useNavigation } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { LogoLoader } from '../../components/LogoLoader.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { useOnceInFront } from '../../components/useOnceInFront.ts'
import { groupIntoInvoices, type PendingInvoice } from '../../domain/invoiceLines.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { billingForm } from '../../store/quickListing.ts'
import { selectSave } from '../../store/saves.ts'
import { QuickInvoiceShippingForm } from './QuickInvoiceShippingForm.tsx'
import { useInvoiceLines } from './useInvoiceLines.ts'

/** Bills the buyers of a batch; then the list of invoices takes its place. */
export const QuickInvoiceShippingFormContainer = () => {
  const { lines, hasFullFeesForSeller } = useInvoiceLines()
  const { buyers, publishedListingIds } = useSelector(state => state.editQuickListingScreen)
  const { isLoading } = useSelector(selectSave(billingForm))
  const isKnown = useSelector(selectCurrentUserId) !== ''
  const navigation = useNavigation()

  // Whose invoice was only found again is among all of them.
  const recentListingsIds = publishedListingIds.length < buyers.length ? undefined : publishedListingIds
  useOnceInFront(lines?.length === 0 && !isLoading, () =>
    navigation.dispatch(StackActions.replace('MyQuickListings', { recentListingsIds, cantGoBack: true })),
  )

  const [postponed, setPostponed] = useState<readonly string[]>([])
  const invoices = useMemo(() => groupIntoInvoices(lines ?? [], hasFullFeesForSeller), [lines, hasFullFeesForSeller])
  const turnOf = ({ id }: PendingInvoice) => postponed.indexOf(id)
  const [first, ...others] = [...invoices].sort((one, other) => turnOf(one) - turnOf(other))
  if (!isKnown) return <NoRecordYet loading={<LogoLoader />} />
  if (!first) return <LogoLoader />
  return (
    <QuickInvoiceShippingForm
      invoices={[first, ...others]}
      billed={buyers.filter(name => !invoices.some(({ groupId }) => groupId === name))}
      postpone={() => setPostponed([...postponed.filter(id => id !== first.id), first.id])}
    />
  )
}
