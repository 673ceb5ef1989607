import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'

/** To whoever says yes after the room has closed: `title` says what did not happen. */
export const tellRoomClosed = (title: string) =>
  showAlert({ title, message: t('screen:live:RoomClosed'), buttons: [{ text: t('screen:form:Ok') }] })
