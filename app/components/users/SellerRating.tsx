import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectRatingAverage, selectReviewsTotalItems } from '../../store/users/userSelectors.ts'
import { Icon } from '../ui/Icon.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

export const SellerRating = ({ userId }: { userId: string }) => {
  const average = useSelector(selectRatingAverage(userId))
  const count = useSelector(selectReviewsTotalItems(userId))
  return (
    <View style={styles.rating}>
      {average && (
        <View style={styles.average}>
          <Icon family="FontAwesome" name="star" size={14} color={COLORS.PRIMARY} />
          <AppText>{average}/5.0</AppText>
        </View>
      )}
      {count > 0 ? (
        <AppText muted>{t('screen:user:NumberOfComments', { count })}</AppText>
      ) : (
        <AppText muted italic size={12}>
          NEW
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  rating: { alignItems: 'flex-end' },
  average: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
