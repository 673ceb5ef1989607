import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { useIsNarrow } from '../../components/ui/hooks/useIsNarrow.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { useShare } from '../../components/ui/share/useShare.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { User } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectNumberOfReviews, selectRatingAverage } from '../../store/users/userSelectors.ts'
import { rise } from './ProfileSheet.tsx'

const { COLORS } = materialTheme

/** On the upper edge of the sheet, either side of the picture: how the person is rated, and the way to share them. */
export const ProfileEdge = ({ user }: { user: User }) => {
  const { username = '' } = user.metadata ?? {}
  const averageRating = useSelector(selectRatingAverage(user._id))
  const count = useSelector(selectNumberOfReviews(user._id))
  const share = useShare(username && `/shop/${username}`, link => t('screen:user:ShareIntro', { username, link }))
  return (
    <View style={[styles.edge, useIsNarrow() && styles.above]}>
      {averageRating && (
        <View style={styles.rating}>
          <View style={styles.pill}>
            <Icon family="FontAwesome" name="star" size={14} color={COLORS.PRIMARY} />
            <AppText size={12}>{averageRating}/5.0</AppText>
          </View>
          <View style={styles.pill}>
            <AppText size={12}>{t('screen:user:NumberOfComments', { count })}</AppText>
          </View>
        </View>
      )}
      <Button
        {...share}
        noPadding
        title={t('screen:form:Share')}
        fontSize={13}
        width={84}
        height={34}
        containerStyle={styles.share}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: -17, left: BASE, right: BASE, flexDirection: 'row', pointerEvents: 'box-none' },
  above: { position: 'relative', top: 0, left: 0, right: 0, marginTop: BASE, marginBottom: rise + BASE },
  rating: { gap: BASE / 4, alignItems: 'flex-start' },
  pill: {
    minHeight: 26,
    paddingHorizontal: BASE / 2,
    gap: BASE / 4,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 13,
    borderColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  share: { marginLeft: 'auto', alignSelf: 'flex-start' },
})
