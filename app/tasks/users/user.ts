import { uploadImageOnline } from '../../api/upload.ts'
import { fetchMyUser, updateMyUser } from '../../api/users/currentUser.ts'
import { fetchUserRecord, queryResetPassword } from '../../api/users/user.ts'
import { showAlert } from '../../device/alert'
import { isDenied, storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, isOpen } from '../../navigation/service.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import * as user from '../../store/users/user.ts'
import type { AppWatcher } from '../watcher.ts'
import { identifyToPush } from './pushIdentity.ts'
import { saveMyUser } from './saveMyUser.ts'
import { loadUserListings, lookUpUser } from './userPages.ts'

/** A device that adds its push token leaves those of the person's other devices alone. */
function withStoredTokens(changes: user.ProfileChanges = {}, stored: unknown): user.ProfileChanges {
  const { privateData } = changes
  const added = privateData?.fcmDeviceTokens
  if (!Array.isArray(added) || added.length === 0 || !Array.isArray(stored)) return changes
  return { ...changes, privateData: { ...privateData, fcmDeviceTokens: [...new Set([...added, ...stored])] } }
}

export const userWatcher: AppWatcher = ({ every }, services) => {
  const { client, tokenStore } = services

  every(
    user.fetchUser,
    (task, { payload }) => lookUpUser(task, services, payload),
    (error, { payload }) => user.userFailed(storableError(error), payload),
  )

  every(user.refreshUser, (task, { userId }) => task.run(fetchUserRecord(client, userId)))

  every(
    user.fetchUserListings,
    (task, { payload }) => loadUserListings(task, services, payload),
    (error, { payload }) => user.userListingsFailed(storableError(error), payload.userId),
  )

  every(
    user.updateUser,
    async (task, request) => {
      const { payload, form, profilePicture, self, goBackOnSuccess, dontMergeDeviceTokens } = request
      if (!selectCurrentUserIsSignedIn(task.state())) return task.put(user.userUpdateFailed({ status: 401 }, request))
      await task.waitForState(state => state.entities.myUser.id)
      // An upload takes the session as it is stored; a read renews one that has run out.
      if (profilePicture) await task.run(fetchMyUser(client))
      const profileImageId = await task.wait(uploadImageOnline(tokenStore, profilePicture))
      const stored = task.state().entities.myUser.privateData?.fcmDeviceTokens
      const changes = dontMergeDeviceTokens ? payload.user : withStoredTokens(payload.user, stored)
      const fields = { ...changes, ...(profileImageId && { profileImageId }) }
      const answer = await saveMyUser(task, client, updateMyUser(client, fields), fields)
      const { ok, status } = answer
      task.put(ok ? user.userUpdated(request) : user.userUpdateFailed(storableError(answer), request))
      if (ok && goBackOnSuccess && form && isOpen(...form)) goBackNavigation()
      // A load also finds out whether the session is lost.
      if (ok ? self : isDenied(status)) task.put(getCurrentUser())
    },
    (error, request) => user.userUpdateFailed(storableError(error), request),
  )

  // Whoever chose it may have gone on to another page.
  every(user.userUpdateFailed, (_, { request }) => {
    if (request.profilePicture) showAlert({ title: t('screen:form:Error'), buttons: [{ text: t('screen:form:Ok') }] })
  })

  every(user.generateUserTmpCode, async (task, { payload }) => {
    const { ok, status } = await task.run(queryResetPassword(client, payload.email))
    const message = status === 409 ? 'screen:user:ErrorEmailNotFound' : 'screen:form:Error'
    task.put(ok ? user.tmpCodeSent() : user.tmpCodeFailed({ message }))
  })

  every(user.addOneSignalAlias, (task, { payload }) => identifyToPush(task, payload.fromFetch))
}
