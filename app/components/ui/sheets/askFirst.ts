import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'

interface Question {
  readonly title: string
  readonly message?: string
  /** The yes is red. */
  readonly isFinal?: boolean
}

/** Does only after a yes what is not easily taken back. */
export const askFirst = ({ title, message, isFinal = false }: Question, onYes: () => void) =>
  showAlert({
    title,
    message,
    cancelable: 'byBack',
    buttons: [
      { text: t('screen:form:No'), style: 'cancel' },
      { text: t('screen:form:Yes'), style: isFinal ? 'destructive' : 'default', onPress: onYes },
    ],
  })
