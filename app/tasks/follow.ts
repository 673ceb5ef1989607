import { toggleFollow } from '../api/account.ts'
import { fetchMyUser } from '../api/currentUser.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { deepMerge, shallowMerge } from '../domain/merge.ts'
import type { User } from '../domain/records.ts'
import { followFailed, getCurrentUser, userFollowed } from '../store/currentUser.ts'
import { updateRecords } from '../store/entities.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import type { Services } from './watcher.ts'

const idsOf = (list: unknown) => (list ?? []) as readonly string[]
const followedBy = ({ entities }: RootState) => idsOf(entities.myUser.publicData?.followed)

const withId = (list: unknown, id: string, isIn: boolean) => {
  const others = idsOf(list).filter(one => one !== id)
  return isIn ? [...others, id] : others
}

/** What is known of the followed person; the number is there on some screens only. */
const withFollower = (user: User, myId: string, isIn: boolean): User => {
  const { numberOfFollowers, publicData } = user
  return {
    ...user,
    ...(numberOfFollowers !== undefined && { numberOfFollowers: Math.max(0, numberOfFollowers + (isIn ? 1 : -1)) }),
    ...(Boolean(publicData?.followers) && {
      publicData: { ...publicData, followers: withId(publicData?.followers, myId, isIn) },
    }),
  }
}

/**
 * Makes what a button shows come true. One request both follows and unfollows, so the person's list is read first:
 * "Follow" must not unfollow somebody whom they have followed elsewhere meanwhile.
 */
export async function follow(task: Task, { client, tokenStore }: Services, followedId: string) {
  const isFollowed = () => followedBy(task.state()).includes(followedId)
  const read = await task.run(fetchMyUser(client))
  // The newest wish counts; the one that brought this about may be out of date.
  const isWished = task.state().myUser.followWishes[followedId]
  if (isWished === undefined) return
  const before = isFollowed()
  if (read.ok && isWished === before) return task.put(userFollowed(followedId, isWished))

  const answer = read.ok ? await task.run(toggleFollow(followedId, await task.wait(tokenStore.getToken()))) : read
  // Without an answer it may have happened all the same.
  if (read.ok && answer.status === 0) await task.run(fetchMyUser(client))
  if (isDenied(answer.status)) task.put(getCurrentUser())
  const isIn = answer.ok ? !before : isFollowed()
  if (isIn === before) return task.put(followFailed(storableError(answer), followedId, isWished))

  const myId = task.state().entities.myUser.id!

  task.put(
    updateRecords({
      myUser: user =>
        deepMerge(user, { publicData: { followed: withId(user.publicData?.followed, followedId, isIn) } }),
      users: users => {
        const user = users[followedId]
        return user ? shallowMerge(users, { [followedId]: withFollower(user, myId, isIn) }) : users
      },
    }),
  )
  task.put(userFollowed(followedId, isWished))
}
