import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'

/** Whoever deletes something is asked first. */
export const askToDelete = (question: string, onYes: () => void) =>
  showAlert({
    title: question,
    cancelable: 'byBack',
    buttons: [
      { text: t('screen:form:Cancel'), style: 'cancel' },
      { text: t('screen:listing:Delete'), style: 'destructive', onPress: onYes },
    ],
  })
