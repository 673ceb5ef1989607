import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import type { Suggestion } from '../../domain/discovery/suggestions.ts'
import { t } from '../../i18n/t.ts'
import { followGenera, selectIsGenusFollowed } from '../../store/discovery/genera.ts'
import { useSelector } from '../../store/hooks.ts'
import { followUser } from '../../store/users/currentUser.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { selectIsFollowed } from '../../store/users/userSelectors.ts'

/** Follows a suggested genus or seller. Only people who can be known not to follow it yet see it. */
export const FollowButton = ({ suggestion }: { suggestion: Suggestion }) => {
  const { key: genus, label, id: sellerId } = suggestion
  const dispatch = useDispatch()
  const myId = useSelector(selectCurrentUserId)
  const isFollowed = useSelector(sellerId ? selectIsFollowed(sellerId) : selectIsGenusFollowed(genus))
  if (!myId || isFollowed || sellerId === myId) return null

  const title = t('screen:user:FOLLOW')
  return (
    <Button
      title={title}
      aria-label={`${title} ${label}`}
      fontSize={12}
      noPadding
      secondary
      width={80}
      height={35}
      onPress={() => dispatch(sellerId ? followUser(sellerId, true) : followGenera({ [genus]: true }))}
    />
  )
}
