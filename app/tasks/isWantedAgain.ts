import { showAlert } from '../device/alert'
import { t } from '../i18n/t.ts'
import { navigate } from '../navigation/service.ts'
import type { Task } from '../store/runner.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../store/users/currentUserSelectors.ts'

/** Says what came to nothing, and hears whether somebody wants another try. */
const ask = (title: string, message: string) =>
  new Promise<boolean>(resolve =>
    showAlert({
      title,
      message,
      buttons: [
        { text: t('screen:form:Close'), style: 'cancel', onPress: () => resolve(false) },
        { text: t('screen:form:TryAgain'), onPress: () => resolve(true) },
      ],
    }),
  )

/** It may have come to nothing for want of a session: then its sender signs in, and is asked once more. */
export async function isWantedAgain(task: Task, title: string, message: string) {
  const { lostSession } = task.state()
  const sender = selectCurrentUserId(task.state()) || lostSession.userId
  while (await task.wait(ask(title, message))) {
    if (selectCurrentUserIsSignedIn(task.state())) return true
    navigate('SignInModal')
    if ((await task.waitForState(selectCurrentUserId)) !== sender) break
  }
  return false
}
