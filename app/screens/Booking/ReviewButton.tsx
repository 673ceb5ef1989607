import { Button } from '../../components/Button.tsx'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { useClock } from '../../components/useClock.ts'
import { getCurrentBookingStateProps } from '../../domain/orderState.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { Section } from './Section.tsx'

/** For whoever may say now what they think of the other side. */
export const ReviewButton = ({ order, role }: OrderProps) => {
  const canReview = useClock(now => getCurrentBookingStateProps(order, role, now)?.canLetAReview ?? false)
  return (
    canReview && (
      <Section>
        <Button
          title={t('screen:booking:LetAReview')}
          onPress={() => navigate('AddReview', { bookingId: order._id })}
        />
      </Section>
    )
  )
}
