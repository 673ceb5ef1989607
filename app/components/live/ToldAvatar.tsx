import { mediaAddress } from '../../domain/mediaAddress.ts'
import { settings } from '../../settings.ts'
import { UserAvatar, type UserAvatarProps } from '../ui/UserAvatar.tsx'

/** Somebody in a show, as their own device tells of them: a picture of another host than ours would tell that who watches. */
export const ToldAvatar = ({ profilePicture, ...rest }: UserAvatarProps) => (
  <UserAvatar {...rest} profilePicture={mediaAddress(profilePicture ?? undefined, settings)} />
)
