import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { EmptyState } from '../ui/page/EmptyState.tsx'

interface Props {
  bookingId: string
  title: string
  text?: string
}

/** In place of a form for which an order is not ready yet, or no longer. */
export const NotNow = ({ bookingId, title, text }: Props) => (
  <EmptyState
    isPage
    icon={{ family: 'Feather', name: 'clock' }}
    title={title}
    text={text}
    button={{
      title: t('screen:checkout:SeeOrder'),
      onPress: () => navigate('Booking', { screen: 'Booking', params: { bookingId } }),
    }}
  />
)
