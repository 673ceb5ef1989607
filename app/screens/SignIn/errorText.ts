import { isRefusal } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import type { StoredError } from '../../store/reducer.ts'
import { RECORD_UNREAD } from '../../store/users/signIn.ts'

/** Only a refused login speaks of a wrong password: it would send people on a wrong track when the network is gone. */
export const errorText = ({ status, message }: StoredError) => {
  if (!status) return t('screen:user:NetworkLost')
  return t(message !== RECORD_UNREAD && isRefusal(status) ? 'screen:signIn:Error' : 'screen:form:Error')
}
