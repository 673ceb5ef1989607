import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'

/** Photos may have been picked by a slip, and go at once. */
export const confirmPhotos = (count: number, withText: boolean, send: () => void) =>
  showAlert({
    title: t(`screen:messages:ConfirmSend${withText ? 'TextAnd' : ''}Photo${count > 1 ? 's' : ''}`),
    buttons: [
      { text: t('screen:messages:Cancel'), style: 'cancel' },
      { text: t('screen:messages:Confirm'), style: 'destructive', onPress: send },
    ],
    cancelable: false,
  })
