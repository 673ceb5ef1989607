import { Button } from '../../components/ui/Button.tsx'
import { useFollow } from '../../components/users/useFollow.ts'
import { t } from '../../i18n/t.ts'

/** At the top of a plant's page, for whoever is not its seller. */
export const FollowSellerButton = ({ userId }: { userId: string }) => {
  const { isFollowed, press } = useFollow(userId)
  return (
    <Button
      title={t(isFollowed ? 'screen:user:unfollowSeller' : 'screen:user:followSeller')}
      fontSize={12}
      noPadding
      height={35}
      width={124}
      secondary={isFollowed}
      onPress={press}
    />
  )
}
