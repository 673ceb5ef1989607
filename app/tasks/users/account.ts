import { changeUsername, clearFollowBadge, isUsernameFree } from '../../api/users/account.ts'
import { changeMyUser, fetchMyUser } from '../../api/users/currentUser.ts'
import { USERNAME_INVALID } from '../../domain/accountRules.ts'
import { isChangePasswordWrongPassword, isDenied, storableError } from '../../domain/errors.ts'
import { deepMerge } from '../../domain/records/merge.ts'
import { updateRecords } from '../../store/entities.ts'
import type { Task } from '../../store/runner.ts'
import * as currentUser from '../../store/users/currentUser.ts'
import { selectCurrentUserUserName } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { follow } from './follow.ts'
import { saveMyUser } from './saveMyUser.ts'

type Passwords = ReturnType<typeof currentUser.updateMyPassword>['payload']

const taken = { ok: false, status: 409, message: USERNAME_INVALID } as const

async function rename(task: Task, { client, tokenStore }: Services, username: string) {
  const free = await task.run(isUsernameFree(username))
  if (!free.ok) return free
  if (!free.body) {
    // One's own is not free either: written in other letters, or had since a try whose answer got lost.
    await task.run(fetchMyUser(client))
    if (selectCurrentUserUserName(task.state()).toLowerCase() !== username.toLowerCase()) return taken
  }
  const named = { metadata: { username } }
  const write = changeUsername(username, await task.wait(tokenStore.getToken()))
  const answer = await saveMyUser(task, client, write, named)
  if (!answer.ok) return answer.status === taken.status ? taken : answer
  const { id = '' } = task.state().entities.myUser
  task.put(
    updateRecords({
      myUser: user => deepMerge(user, named),
      users: users => (users[id] ? deepMerge(users, { [id]: named }) : users),
    }),
  )
  return answer
}

export const accountWatcher: AppWatcher = ({ every, latest, inTurn }, services) => {
  const { client, tokenStore } = services

  /** A new password of which nobody knows whether it is in force: an answer got lost. */
  let unanswered: string | undefined
  const changePassword = async (task: Task, { newPassword, currentPassword }: Passwords) => {
    const change = (currentPassword: string) =>
      task.run(changeMyUser(client, 'changePassword', { newPassword, currentPassword }))
    let answer = await change(currentPassword)
    if (unanswered === newPassword && isChangePasswordWrongPassword(answer)) answer = await change(newPassword)
    unanswered = answer.status === 0 ? newPassword : undefined
    return answer
  }

  every(
    [currentUser.updateMyEmail, currentUser.updateMyUserName, currentUser.updateMyPassword],
    async (task, action) => {
      const save = () => {
        switch (action.type) {
          case currentUser.updateMyEmail.type:
            return saveMyUser(task, client, changeMyUser(client, 'changeEmail', action.payload), {
              email: action.payload.email,
            })
          case currentUser.updateMyPassword.type:
            return changePassword(task, action.payload)
          case currentUser.updateMyUserName.type:
            return rename(task, services, action.payload.username)
        }
      }
      const answer = await save()
      task.put(
        answer.ok
          ? currentUser.currentUserUpdated(action)
          : currentUser.currentUserUpdateFailed(storableError(answer), action),
      )
      // A wrong password is answered like a lost session: the load knows which it was.
      if (isDenied(answer.status)) task.put(currentUser.getCurrentUser())
    },
    (error, action) => currentUser.currentUserUpdateFailed(storableError(error), action),
  )

  inTurn(
    currentUser.followUser,
    (task, { payload }) => follow(task, services, payload),
    (error, { payload }) => currentUser.followFailed(storableError(error), payload.followedId, payload.isFollowed),
    // One of them may be tried again for long.
    ({ payload }) => payload.followedId,
  )

  latest(currentUser.resetFollowContentBadge, async (task, { payload }) => {
    await task.run(clearFollowBadge(payload.followedId, await task.wait(tokenStore.getToken())))
    await task.run(fetchMyUser(client))
    task.put(currentUser.userDataFetched())
  })
}
