import { getFqlFees, getIntlShippingAddress } from '../api/backendOperations.ts'
import { fetchLiveMaintenance, fetchMobileMaintenance, fetchMobileUpdate } from '../api/cms.ts'
import { keepTrying } from '../device/lifecycle/keepTrying'
import { restartApp } from '../device/lifecycle/restart'
import { setBadgeCount } from '../device/notifications/localNotifications'
import { askPushPermission } from '../device/notifications/push'
import { storage } from '../device/storage/storage'
import { storableError } from '../domain/errors.ts'
import { getDefaultLang } from '../i18n/t.ts'
import * as app from '../store/app.ts'
import { deleteToken } from '../store/session.ts'
import { updateUser, userUpdated, userUpdateFailed } from '../store/users/user.ts'
import { readContent, readStart } from './start.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher } from './watcher.ts'

const aboutAMinute = 60_000

/** The prompt comes once an installation; whatever becomes of it, the app is already open. */
async function askForPushesOnce() {
  if ((await storage.get(storageKeys.notificationPopup)) === 'true') return
  await askPushPermission()
  await storage.set(storageKeys.notificationPopup, 'true')
}

/** Fails for as long as the marketplace is being worked on. */
async function findOpen() {
  if (await fetchMobileMaintenance()) throw new Error('Closed for maintenance')
}

export const appWatcher: AppWatcher = ({ lasting: { latest, once } }, { tokenStore }) => {
  latest(
    app.initApp,
    async (task, { payload: { callbackAction } }) => {
      const { isSignedIn, ...found } = await task.wait(readStart(tokenStore))
      if (isSignedIn && !task.state().App.initialRoute)
        task.put(app.saveInitialRoute({ screenNavigation: 'MyFeed', navigationParams: {} }))
      task.put(app.appInitialised({ lang: getDefaultLang(), ...found }))
      if (!found.homeData || !found.feedData) task.put(app.fetchContent())
      if (found.hasMaintenance) {
        // Meanwhile the splash stays. What was read before the work began may be out of date after it.
        await task.wait(keepTrying(findOpen, { pause: aboutAMinute }))
        return task.put(app.initApp(callbackAction))
      }
      callbackAction?.()
      task.spawn(askForPushesOnce)
    },
    (_, { payload }) => {
      payload.callbackAction?.()
      return app.appInitFailed(getDefaultLang())
    },
  )

  once(app.fetchFees, async task => {
    const { data } = await task.wait(keepTrying(() => getFqlFees()))
    task.put(app.feesLoaded(data))
  })

  once(app.fetchIntlShippingAddress, async task => {
    const { data } = await task.wait(keepTrying(() => getIntlShippingAddress()))
    task.put(app.intlShippingAddressLoaded(data))
  })

  once(app.fetchContent, async task => task.put(app.contentLoaded(await task.wait(readContent()))))

  latest(app.fetchLiveMaintenance, async task => {
    // What cannot be read changes nothing; the open Live tab asks again by itself.
    const isResting = await task.wait(fetchLiveMaintenance().catch(() => undefined))
    if (isResting !== undefined) task.put(app.liveMaintenanceLoaded(isResting))
  })

  latest(
    app.updateLang,
    async task => {
      const lang = getDefaultLang()
      await task.wait(storage.set(storageKeys.lang, lang))
      if (task.state().entities.myUser.id) {
        task.put(updateUser({ user: { privateData: { language: lang } } }))
        await task.take(userUpdated, userUpdateFailed, deleteToken)
      }
      task.put(app.langUpdated(lang))
      restartApp()
    },
    () => app.langUpdateFailed(),
  )

  latest(
    app.updateLastVisitedAt,
    async (task, { payload: { lastVisitedAt } }) => {
      if (lastVisitedAt) await task.wait(storage.set(storageKeys.lastVisitedAt, lastVisitedAt))
      task.put(app.lastVisitStored(lastVisitedAt ?? null))
    },
    () => app.lastVisitFailed(),
  )

  latest(
    app.checkVersionUpdate,
    async task => task.put(app.versionChecked(Boolean(await task.wait(fetchMobileUpdate())))),
    error => app.versionCheckFailed(storableError(error)),
  )

  latest(app.resetBadge, async task => {
    await task.wait(setBadgeCount(0))
    const badge = task.state().entities.myUser.privateData?.badge
    if (Number(badge) > 0) task.put(updateUser({ user: { privateData: { badge: 0 } } }))
  })
}
