import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Button } from '../../components/ui/Button.tsx'
import { mayReview } from '../../domain/orders/orderGoals.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { Section } from './Section.tsx'

/** For whoever may say now what they think of the other side. */
export const ReviewButton = ({ order, role }: OrderProps) =>
  mayReview(order, role) && (
    <Section>
      <Button title={t('screen:booking:LetAReview')} onPress={() => navigate('AddReview', { bookingId: order._id })} />
    </Section>
  )
