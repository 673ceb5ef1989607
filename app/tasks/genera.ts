import { updateMyUser } from '../api/currentUser.ts'
import { now } from '../device/clock'
import { readJson, storage } from '../device/storage'
import { storableError } from '../domain/errors.ts'
import {
  selectCurrentUserEmail,
  selectCurrentUserId,
  selectCurrentUserUserName,
  selectMyUser,
} from '../store/currentUserSelectors.ts'
import * as genera from '../store/genera.ts'
import type { Ids } from '../store/paging.ts'
import { setFavoriteGenusesNotification } from '../store/reminders.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import { addOneSignalAlias } from '../store/user.ts'
import { withWishes, type Wishes } from '../store/wishes.ts'
import { generaToName } from './feedNotifications.ts'
import { removeGenusOneSignalKeyLock } from './pushIdentity.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher, Services } from './watcher.ts'
import { fulfil, withId } from './wishes.ts'

async function follow(task: Task, { client }: Services, wishes: Wishes) {
  const outcome = await fulfil<Ids>(task, client, {
    wished: state => withWishes(genera.selectFollowedGenera(state), state.followedGenera.wishes),
    stored: genera.selectFollowedGenera,
    save: genusesFollowed => updateMyUser(client, { privateData: { genusesFollowed } }),
  })
  if (!outcome) return
  const { isWished: followed, isNews, error } = outcome
  if (error) return task.put(genera.followGeneraFailed(error, wishes))
  task.put(genera.generaFollowed(wishes))
  if (isNews) await announce(task, followed)
}

/** Only what is saved is told: to the person in later notifications, and to the push service. */
async function announce(task: Task, followed: Ids) {
  const state = task.state()
  task.put(setFavoriteGenusesNotification(generaToName(followed), selectCurrentUserUserName(state)))
  await task.wait(removeGenusOneSignalKeyLock(selectCurrentUserId(state)))
  task.put(addOneSignalAlias(true))
}

type Visits = Readonly<Record<string, { readonly count: number }>>

/** Counts a visit on this device, and says whether there was one before. */
async function saveGenusesVisited(genus: string) {
  const visits = ((await readJson(storageKeys.genusesVisited)) ?? {}) as Visits
  const count = visits[genus]?.count ?? 0
  const visit = count ? { count: count + 1, lastVisitedAt: now() } : { count: 1, lastVisited: now() }
  await storage.set(storageKeys.genusesVisited, JSON.stringify({ ...visits, [genus]: visit }))
  return count > 0
}

async function visit(task: Task, { client }: Services, genus: string) {
  const isKnown = await task.wait(saveGenusesVisited(genus))
  const interests = (state: RootState) => (selectMyUser(state).privateData?.genusesInterests ?? []) as Ids
  if (!isKnown || !selectCurrentUserEmail(task.state()) || interests(task.state()).includes(genus)) return
  await fulfil(task, client, {
    wished: () => true,
    stored: state => interests(state).includes(genus),
    save: () =>
      updateMyUser(client, { privateData: { genusesInterests: withId(interests(task.state()), genus, true) } }),
  })
}

export const generaWatcher: AppWatcher = ({ inTurn }, services) => {
  inTurn(
    genera.followGenera,
    (task, { payload }) => follow(task, services, payload.wishes),
    (error, { payload }) => genera.followGeneraFailed(storableError(error), payload.wishes),
  )
  inTurn(genera.visitGenus, (task, { payload }) => visit(task, services, payload.genus))
}
