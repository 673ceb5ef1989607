import { useSelector } from '../../store/hooks.ts'
import { selectRatingAverage } from '../../store/users/userSelectors.ts'
import { Icon } from '../ui/Icon.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

/** Stands above the reviews of a person, with the average of their ratings once there are enough. */
export const ReviewsHeading = ({ userId, title }: { userId: string; title: string }) => {
  const average = useSelector(selectRatingAverage(userId))
  return (
    <AppText semiBold h6 role="heading" color={COLORS.PRIMARY} style={{ paddingHorizontal: BASE }}>
      {title}
      {average && (
        <>
          {` (${average}/5.0 `}
          <Icon family="FontAwesome" name="star" size={16} color={COLORS.PRIMARY} />)
        </>
      )}
    </AppText>
  )
}
