import { fetchMyUser, updateMyUser } from '../api/currentUser.ts'
import { uploadImageOnline } from '../api/upload.ts'
import { storableError } from '../domain/errors.ts'
import { goBackNavigation } from '../navigation/service.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../store/currentUserSelectors.ts'
import * as user from '../store/user.ts'
import type { AppWatcher } from './watcher.ts'

const refused = { status: 401, message: "Can't update user" }

export const userWatcher: AppWatcher = ({ every }, { client, tokenStore }) => {
  every(
    user.updateUser,
    async (task, { payload, profilePicture, self, goBackOnSuccess }) => {
      if (!selectCurrentUserIsSignedIn(task.state())) return task.put(user.userUpdateFailed(refused))
      await task.waitForState(state => state.entities.myUser.id)
      // An upload takes the session as it is stored; a read renews one that has run out.
      if (profilePicture) await task.run(fetchMyUser(client))
      const profileImageId = await task.wait(uploadImageOnline(tokenStore, profilePicture))
      const changes = { ...payload.user, ...(profileImageId && { profileImageId }) }
      const { ok } = await task.run(updateMyUser(client, changes))
      if (!ok) return task.put(user.userUpdateFailed(refused))
      task.put(user.userUpdated())
      if (goBackOnSuccess) goBackNavigation()
      if (self) task.put(getCurrentUser())
    },
    error => user.userUpdateFailed(storableError(error)),
  )
}
