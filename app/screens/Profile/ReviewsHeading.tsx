import { AppText } from '../../components/AppText.tsx'
import { Icon } from '../../components/Icon.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import type { User } from '../../domain/records.ts'
import { getSellerRating } from '../../domain/sellerRating.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

/** The profile's own count may not know of the reviews that are shown below. */
export const ReviewsHeading = ({ user, numberShown }: { user: User; numberShown: number }) => {
  const { averageRating, numberOfComments } = getSellerRating(user)
  return (
    <AppText h6 bold role="heading" color={COLORS.PRIMARY} style={{ padding: BASE }}>
      {t('screen:user:NumberOfComments', { count: Math.max(numberOfComments, numberShown) })}
      {averageRating && (
        <>
          {` (${averageRating}/5.0 `}
          <Icon family="Entypo" name="star" size={16} color={COLORS.PRIMARY} />)
        </>
      )}
    </AppText>
  )
}
