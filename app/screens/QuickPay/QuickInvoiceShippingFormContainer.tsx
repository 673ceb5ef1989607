import { StackActions, useNavigation } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useDispatch } from 'react-redux'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { PageLoader } from '../../components/PageLoader.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { useOnceInFront } from '../../components/useOnceInFront.ts'
import { groupIntoInvoices, type PendingInvoice } from '../../domain/invoiceLines.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { billingForm, resetQuickListings } from '../../store/quickListing.ts'
import { selectSave } from '../../store/saves.ts'
import { QuickInvoiceShippingForm } from './QuickInvoiceShippingForm.tsx'
import { useInvoiceLines } from './useInvoiceLines.ts'

/** Bills the buyers of a batch; then the list of invoices takes its place. */
export const QuickInvoiceShippingFormContainer = () => {
  const { lines, hasFullFeesForSeller } = useInvoiceLines()
  const { buyers, publishedListingIds: recentListingsIds } = useSelector(state => state.editQuickListingScreen)
  const { isLoading } = useSelector(selectSave(billingForm))
  const isKnown = useSelector(selectCurrentUserId) !== ''
  const dispatch = useDispatch()
  const navigation = useNavigation()

  useOnceInFront(lines?.length === 0 && !isLoading, () => {
    dispatch(resetQuickListings())
    navigation.dispatch(StackActions.replace('MyQuickListings', { recentListingsIds, cantGoBack: true }))
  })

  const [postponed, setPostponed] = useState<readonly string[]>([])
  const invoices = useMemo(() => groupIntoInvoices(lines ?? [], hasFullFeesForSeller), [lines, hasFullFeesForSeller])
  const turnOf = ({ id }: PendingInvoice) => postponed.indexOf(id)
  const [first, ...others] = [...invoices].sort((one, other) => turnOf(one) - turnOf(other))
  if (!isKnown || !first)
    return <ScreenFrame back>{isKnown ? <PageLoader /> : <NoRecordYet loading={<PageLoader />} />}</ScreenFrame>
  return (
    <QuickInvoiceShippingForm
      invoices={[first, ...others]}
      billed={buyers.filter(name => !invoices.some(({ groupId }) => groupId === name))}
      postpone={() => setPostponed([...postponed.filter(id => id !== first.id), first.id])}
    />
  )
}
