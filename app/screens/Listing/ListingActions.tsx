import { StyleSheet, View } from 'react-native'
import { WishlistHeartButton } from '../../components/listings/WishlistHeartButton.tsx'
import { useShare } from '../../components/ui/share/useShare.ts'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorId } from '../../store/listings/listingSelectors.ts'
import { selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'
import { selectIsGone } from '../../store/users/userSelectors.ts'
import { FollowSellerButton } from './FollowSellerButton.tsx'
import { RoundButton } from './RoundButton.tsx'
import { buttonSize } from './useHeaderSize.ts'

/** What one can do with a plant without buying it. */
export const ListingActions = ({ listingId }: { listingId: string }) => {
  const authorId = useSelector(selectAuthorId(listingId))
  const isOthers = useSelector(selectIsSomebodyElse(authorId))
  const isGone = useSelector(selectIsGone(authorId))
  const share = useShare(listingId && `/l/${listingId}`, link => t('screen:listing:ListingShareIntro', { link }))
  return (
    <View style={styles.row}>
      {isOthers && !isGone && <FollowSellerButton userId={authorId} />}
      <WishlistHeartButton listingId={listingId} notFloating whiteBackground />
      <RoundButton {...share} aria-label={t('screen:form:Share')} icon={{ family: 'Feather', name: 'share' }} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: buttonSize,
    gap: BASE / 2,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
})
