import { now } from '../../../device/clock'
import { showAlert } from '../../../device/alert'
import { calendarForm } from '../../../domain/time/calendarForm.ts'
import { t } from '../../../i18n/t.ts'
import { openRoomAnew } from '../../../navigation/service.ts'

const close = () => ({ text: t('screen:form:Close'), style: 'cancel' as const })

export const tellTooEarly = (opensAt: number) =>
  showAlert({
    title: t('screen:live:GoLiveTooEarly'),
    message: t('screen:live:GoLiveFrom', { time: calendarForm(opensAt, now()) }),
    buttons: [close()],
    cancelable: true,
  })

/** Their show is on air from another device: here they can see it as everybody does. */
export const offerToWatch = (liveId: string) =>
  showAlert({
    title: t('screen:live:LiveHostViewAlreadyOpenTitle'),
    message: t('screen:live:LiveHostViewAlreadyOpenBody'),
    buttons: [
      {
        text: t('screen:live:LiveHostViewAlreadyOpenCTA'),
        onPress: () => openRoomAnew({ liveId, isHost: false }),
      },
      close(),
    ],
    cancelable: true,
  })

export const tellGone = () => showAlert({ title: t('screen:live:ShowGone'), buttons: [close()], cancelable: true })

export const tellFailure = (tryAgain: () => void) =>
  showAlert({
    title: t('screen:live:GoLiveFailed'),
    message: t('screen:live:GoLiveFailedReason'),
    buttons: [close(), { text: t('screen:form:TryAgain'), onPress: tryAgain }],
    cancelable: true,
  })
