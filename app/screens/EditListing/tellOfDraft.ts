import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { isOpen, navigate } from '../../navigation/service.ts'

/** The form leads back to where it was opened, be it a plant or the feed: its seller reads where the draft is, unless they see it there. */
export function tellOfDraft() {
  if (isOpen('Create') || isOpen('MyListings')) return
  showAlert({
    title: t('screen:listing:DraftSaved'),
    message: t('screen:listing:DraftWaits', {
      place: t('screen:myListings:MyListingLabel'),
      title: t('screen:myListings:MyListingNotPublishedYetLabel'),
    }),
    cancelable: true,
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      { text: t('screen:myListings:MyListingLabel'), onPress: () => navigate('Create') },
    ],
  })
}
