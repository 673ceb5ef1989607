import { ReviewsList } from '../../components/orders/ReviewsList.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { t } from '../../i18n/t.ts'
import type { RootStackParams } from '../../navigation/routes.ts'

/** All that is said of somebody. */
export const ReviewsScreen = ({ route }: { route: { params?: RootStackParams['Reviews'] } }) => {
  const { reviewsIds = [], anchorId, left } = route.params ?? {}
  return (
    <ScreenFrame back isModal fixed title={t('screen:reviews:Title')}>
      <ReviewsList reviewsIds={reviewsIds} anchorId={anchorId} left={left} />
    </ScreenFrame>
  )
}
