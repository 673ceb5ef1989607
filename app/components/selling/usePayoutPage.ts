import { useDispatch } from 'react-redux'
import { findPayoutPage } from '../../store/selling/payoutAccount.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { useWebSheet } from '../ui/web/useWebSheet.tsx'

/** The page of our web site where sellers say how they are paid; the caller draws its sheet beside its own content. */
export function usePayoutPage() {
  const dispatch = useDispatch()
  // What was changed there concerns the account here.
  const { openPage, webSheet } = useWebSheet({ removeMobileParam: true, onClose: () => dispatch(getCurrentUser()) })
  return { openPayoutPage: () => dispatch(findPayoutPage(openPage)), webSheet }
}
