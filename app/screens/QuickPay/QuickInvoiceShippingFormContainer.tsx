import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { LogoLoader } from '../../components/LogoLoader.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import type { PendingInvoice } from '../../domain/invoiceLines.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { QuickInvoiceShippingForm } from './QuickInvoiceShippingForm.tsx'

/** Bills the buyers of a batch; then the list of invoices takes its place. */
export const QuickInvoiceShippingFormContainer = () => {
  const { listings, published } = useSelector(state => state.editQuickListingScreen)
  const isKnown = useSelector(selectCurrentUserId) !== ''
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const [postponed, setPostponed] = useState<readonly string[]>([])

  const isOver = isFocused && listings.length === 0
  useEffect(() => {
    if (!isOver) return
    const recentListingsIds = published.map(({ listingId }) => listingId)
    navigation.dispatch(
      recentListingsIds.length > 0
        ? StackActions.replace('MyQuickListings', { recentListingsIds, cantGoBack: true })
        : StackActions.replace('QuickPay'),
    )
  }, [isOver, navigation, published])

  const turnOf = ({ id }: PendingInvoice) => postponed.indexOf(id)
  const [first, ...others] = [...listings].sort((one, other) => turnOf(one) - turnOf(other))
  if (!isKnown) return <NoRecordYet loading={<LogoLoader />} />
  if (!first) return <LogoLoader />
  return (
    <QuickInvoiceShippingForm
      invoices={[first, ...others]}
      billed={published.map(({ groupId }) => groupId)}
      postpone={() => setPostponed([...postponed.filter(id => id !== first.id), first.id])}
    />
  )
}
