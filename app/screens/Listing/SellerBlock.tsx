import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { FollowUserButton } from '../../components/users/FollowUserButton.tsx'
import { ListingSellerInfo } from '../../components/users/ListingSellerInfo.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorId, selectOwnToCurrentUser } from '../../store/listings/listingSelectors.ts'
import { selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'

/**
 * Who sells the plant, with the ways to reach them. Sellers know themselves: until it is sure who looks, only the room of
 * the buttons is there.
 */
export const SellerBlock = ({ listingId }: { listingId: string }) => {
  const authorId = useSelector(selectAuthorId(listingId))
  const isOwn = useSelector(selectOwnToCurrentUser(listingId))
  const isOthers = useSelector(selectIsSomebodyElse(authorId))
  if (isOwn) return null
  return (
    <View style={styles.block}>
      <AppText semiBold size={20} color={materialTheme.COLORS.PRIMARY} role="heading">
        {t('screen:listing:ProposedBy')}
      </AppText>
      <ListingSellerInfo listingId={listingId} />
      <View style={styles.buttons}>
        {isOthers && (
          <>
            <View style={styles.half}>
              <Button
                secondary
                title={t('screen:listing:ContactOwner')}
                fontSize={12}
                noPadding
                height={buttonHeight}
                onPress={() => navigate('AskListingInformation', { listingId })}
              />
            </View>
            <View style={styles.half}>
              <FollowUserButton isLight userId={authorId} />
            </View>
          </>
        )}
      </View>
    </View>
  )
}

const buttonHeight = 40

const styles = StyleSheet.create({
  block: { gap: 0.75 * BASE },
  buttons: { minHeight: buttonHeight, flexDirection: 'row', gap: BASE / 2 },
  half: { flex: 1 },
})
