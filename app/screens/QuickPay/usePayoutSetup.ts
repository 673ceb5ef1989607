import { usePayoutPage } from '../../components/selling/usePayoutPage.ts'
import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'

/** Offers whoever has no payout account yet the page of our web site that makes one. */
export function usePayoutSetup() {
  const { openPayoutPage, webSheet } = usePayoutPage()
  const offer = () =>
    showAlert({
      title: t('screen:myListings:QuickPayStripeRedirectTitle'),
      buttons: [
        { text: t('screen:myListings:QuickPayStripeRedirectAction'), style: 'destructive', onPress: openPayoutPage },
        { text: t('screen:form:Close'), style: 'cancel' },
      ],
    })
  return { offer, webSheet }
}
