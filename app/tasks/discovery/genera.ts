import { updateMyUser } from '../../api/users/currentUser.ts'
import { now } from '../../device/clock'
import { readJson, storage } from '../../device/storage/storage'
import { storableError } from '../../domain/errors.ts'
import * as genera from '../../store/discovery/genera.ts'
import type { Ids } from '../../store/paging.ts'
import { setFavoriteGenusesNotification } from '../../store/reminders.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import {
  selectCurrentUserEmail,
  selectCurrentUserId,
  selectCurrentUserUserName,
  selectMyUser,
} from '../../store/users/currentUserSelectors.ts'
import { addOneSignalAlias } from '../../store/users/user.ts'
import { fulfilledBy } from '../../store/wishes.ts'
import { generaToName } from '../feedNotifications.ts'
import { storageKeys } from '../storageKeys.ts'
import { removeGenusOneSignalKeyLock } from '../users/pushIdentity.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { fulfil, withId } from '../wishes.ts'

/** One write takes in all that is chosen by then. */
async function follow(task: Task, { client }: Services) {
  const wishes = () => task.state().followedGenera.wishes
  const outcome = await fulfil<Ids>(task, client, {
    wished: state => (Object.keys(wishes()).length > 0 ? genera.selectChosenGenera(state) : undefined),
    stored: genera.selectFollowedGenera,
    save: genusesFollowed => updateMyUser(client, { privateData: { genusesFollowed } }),
  })
  if (!outcome) return
  const { isWished: followed, isNews, error } = outcome
  if (error) return task.put(genera.followGeneraFailed(error))
  task.put(genera.generaFollowed(fulfilledBy(followed, wishes())))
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
  const interests = (state: RootState) => selectMyUser(state).privateData?.genusesInterests ?? []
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
    task => follow(task, services),
    error => genera.followGeneraFailed(storableError(error)),
  )
  inTurn(genera.visitGenus, (task, { payload }) => visit(task, services, payload.genus))
}
