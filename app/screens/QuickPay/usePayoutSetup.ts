import { useDispatch } from 'react-redux'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { findPayoutPage } from '../../store/selling/payoutAccount.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'

/** Offers whoever has no payout account yet the page of our web site that makes one. */
export function usePayoutSetup() {
  const dispatch = useDispatch()
  const { openPage, webSheet } = useWebSheet({ removeMobileParam: true, onClose: () => dispatch(getCurrentUser()) })
  const offer = () =>
    showAlert({
      title: t('screen:myListings:QuickPayStripeRedirectTitle'),
      buttons: [
        {
          text: t('screen:myListings:QuickPayStripeRedirectAction'),
          style: 'destructive',
          onPress: () => dispatch(findPayoutPage(openPage)),
        },
        { text: t('screen:form:Close'), style: 'cancel' },
      ],
    })
  return { offer, webSheet }
}
