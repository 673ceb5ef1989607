import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { isOpen, navigate } from '../../navigation/service.ts'
import type { Task } from '../../store/runner.ts'

/** Says what failed to whoever has left the page of the order, and believes that it is done. */
export function alertStepFailed(task: Task, bookingId: string, title: string) {
  if (isOpen('Booking', { bookingId })) return
  showAlert({
    title: t('screen:booking:StepFailed', { title }),
    message: task.state().entities.bookings[bookingId]?.listingTitle,
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      {
        text: t('screen:checkout:SeeOrder'),
        onPress: () => navigate('Booking', { screen: 'Booking', params: { bookingId } }),
      },
    ],
  })
}
