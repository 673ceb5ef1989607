import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { fromHere } from '../../navigation/service.ts'

/** Whoever leaves with something unsaved is asked what is to become of it. */
export function useQuestionOnLeaving(isUnsaved: boolean, save: () => void) {
  const navigation = useNavigation()
  usePreventRemove(isUnsaved, ({ data }) =>
    showAlert({
      title: t('screen:form:DoYouWantToSaveYourEdits'),
      message: t('screen:form:DoYouWantToSaveYourEditsWarning'),
      cancelable: false,
      buttons: [
        // What was being saved may have closed the page meanwhile.
        {
          text: t('screen:form:Close'),
          style: 'destructive',
          onPress: fromHere(() => navigation.dispatch(data.action)),
        },
        { text: t('screen:form:Save'), onPress: save },
      ],
    }),
  )
}
