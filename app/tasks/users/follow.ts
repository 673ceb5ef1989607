/*
 * Carries out a press on follow or unfollow and brings the stored records in line with it. The
 * press only names the person: what is wished is read from the store at the time of saving, so a
 * newer press can change it. Once the wish is settled, both sides of the relation change in a
 * single update, and the success is announced after that.
 */
import { toggleFollow } from '../../api/users/account.ts'
import { deepMerge, shallowMerge } from '../../domain/records/merge.ts'
import type { User } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import type { ActionOf } from '../../store/actions.ts'
import { updateRecords } from '../../store/entities.ts'
import type { Task } from '../../store/runner.ts'
import { followFailed, type followUser, userFollowed } from '../../store/users/currentUser.ts'
import { selectIsStoredAsFollowed } from '../../store/users/userSelectors.ts'
import type { Services } from '../watcher.ts'
import { fulfil, withId } from '../wishes.ts'

/** What is known of the followed person; the number is there on some screens only. */
const withFollower = (user: User, myId: string, isIn: boolean): User => {
  // A count or list that is not known stays unknown instead of starting at a made-up value. The
  // count never falls below zero: 0 followers less one stays 0.
  const { numberOfFollowers, publicData } = user
  return {
    ...user,
    ...(numberOfFollowers !== undefined && { numberOfFollowers: Math.max(0, numberOfFollowers + (isIn ? 1 : -1)) }),
    ...(Boolean(publicData?.followers) && {
      publicData: { ...publicData, followers: withId(publicData?.followers, myId, isIn) },
    }),
  }
}

type Press = ActionOf<typeof followUser>['payload']

export async function follow(task: Task, { client, tokenStore }: Services, { followedId, isByItself }: Press) {
  const outcome = await fulfil(task, client, {
    wished: ({ myUser }) => myUser.followWishes[followedId],
    stored: selectIsStoredAsFollowed(followedId),
    // The token is asked for at each save, so a later try uses the one held by then.
    save: async () => toggleFollow(followedId, await tokenStore.getToken()),
    failure: isByItself ? undefined : t('screen:user:FollowNotSaved'),
  })
  if (!outcome) return

  const { isWished, isNews, error } = outcome
  if (error) return task.put(followFailed(error, followedId, isWished))
  // Without news the records are left alone, as a second change would count the same follower
  // twice, turning 4 into 6 instead of 5.
  if (isNews) {
    const myId = task.state().entities.myUser.id!
    task.put(
      updateRecords({
        myUser: user =>
          deepMerge(user, { publicData: { followed: withId(user.publicData?.followed, followedId, isWished) } }),
        users: users => {
          const user = users[followedId]
          return user ? shallowMerge(users, { [followedId]: withFollower(user, myId, isWished) }) : users
        },
      }),
    )
  }
  task.put(userFollowed(followedId, isWished))
}
