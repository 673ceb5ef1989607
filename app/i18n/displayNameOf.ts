import { userDisplayName } from '../domain/records/entities.ts'
import type { User } from '../domain/records/records.ts'
import { t } from './t.ts'

/** What somebody is called, also once their account is closed. */
export const displayNameOf = (user?: Pick<User, 'banned' | 'deleted' | 'displayName'>) =>
  user?.deleted && !user.banned
    ? t('screen:user:UserDeleted')
    : userDisplayName(user, t('screen:booking:ActivityFeedBannedUserDisplayName'))
