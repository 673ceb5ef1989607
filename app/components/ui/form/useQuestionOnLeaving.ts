import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect } from 'react'
import { type AlertButton, showAlert } from '../../../device/alert'
import { askBeforeClosing } from '../../../device/lifecycle/askBeforeClosing'
import { isAndroid } from '../../../device/platform'
import { onceUncovered } from '../../../device/presented'
import { t } from '../../../i18n/t.ts'
import { fromHere } from '../../../navigation/service.ts'

interface Question {
  readonly title: string
  readonly message: string
  /** What leaving is called. */
  readonly leave?: string
  readonly onLeave?: () => void
  /** In place of leaving. */
  readonly other: AlertButton
}

/** Whoever leaves with something unsaved is asked what is to become of it. */
export function useQuestionOnLeaving(
  isUnsaved: boolean,
  { title, message, leave = t('screen:form:Close'), onLeave, other }: Question,
) {
  const navigation = useNavigation()
  useEffect(() => (isUnsaved ? askBeforeClosing() : undefined), [isUnsaved])
  usePreventRemove(isUnsaved, ({ data }) =>
    showAlert({
      title,
      message,
      // Whoever dismisses it goes on with the form.
      cancelable: 'byBack',
      buttons: [
        // What was being saved may have closed the page meanwhile.
        {
          text: leave,
          style: 'destructive',
          onPress: fromHere(() => {
            onLeave?.()
            onceUncovered(() => navigation.dispatch(data.action))
          }),
        },
        other,
        // No back button dismisses it there.
        ...(isAndroid ? [] : [{ text: t('screen:form:Cancel'), style: 'cancel' as const }]),
      ],
    }),
  )
}
