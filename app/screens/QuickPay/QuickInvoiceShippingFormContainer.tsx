import { StackActions, useNavigation } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useDispatch } from 'react-redux'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { PageLoader } from '../../components/ui/page/PageLoader.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { groupIntoInvoices, type PendingInvoice } from '../../domain/selling/invoiceLines.ts'
import { useSelector } from '../../store/hooks.ts'
import { billingForm, resetQuickListings } from '../../store/selling/billing.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { QuickInvoiceShippingForm } from './QuickInvoiceShippingForm.tsx'
import { useInvoiceLines } from './useInvoiceLines.ts'

/** Bills the buyers of a batch; then the list of invoices takes its place. */
export const QuickInvoiceShippingFormContainer = () => {
  const { lines, hasFullFeesForSeller } = useInvoiceLines()
  const { billed, publishedListingIds: recentListingsIds } = useSelector(state => state.editQuickListingScreen)
  const { isLoading } = useSelector(selectSubmission(billingForm))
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
      billed={billed.filter(name => !invoices.some(({ groupId }) => groupId === name))}
      postpone={() => setPostponed([...postponed.filter(id => id !== first.id), first.id])}
    />
  )
}
