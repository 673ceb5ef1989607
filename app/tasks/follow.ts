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

/** One request both follows and unfollows, so each has to know what became of the one before it. */
export async function follow(task: Task, { client, tokenStore }: Services, followedId: string) {
  const myId = await task.waitForState(state => state.entities.myUser.id)
  const isFollowed = () => followedBy(task.state()).includes(followedId)
  const before = isFollowed()
  const answer = await task.run(toggleFollow(followedId, await task.wait(tokenStore.getToken())))
  // Without an answer it may have happened all the same.
  if (answer.status === 0) await task.run(fetchMyUser(client))
  if (isDenied(answer.status)) task.put(getCurrentUser())
  const isIn = answer.ok ? !before : isFollowed()
  if (isIn === before) return task.put(followFailed(storableError(answer)))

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
  task.put(userFollowed())
}
