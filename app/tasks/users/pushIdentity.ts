import { addPushAlias, addPushTags, hasPush, logInToPush } from '../../device/notifications/push'
import { storage } from '../../device/storage/storage'
import { followsAll } from '../../domain/listings/genuses.ts'
import type { Task } from '../../store/runner.ts'
import { storageKeys } from '../storageKeys.ts'

const genusTags = (genera: readonly string[] = []): Record<string, string> =>
  followsAll(genera) ? { allGenera: '1' } : Object.fromEntries(genera.map(genus => [genus, '1']))

/** Ties this device's pushes to the signed-in person, and tells the service once which genera they follow. */
export async function identifyToPush(task: Task, fromFetch: boolean) {
  const { id } = task.state().entities.myUser
  if (!hasPush || !id) return
  logInToPush(id)

  const once = async (key: string, tell: () => void, again = false) => {
    if ((await task.wait(storage.get(key))) === 'true' && !again) return
    tell()
    await task.wait(storage.set(key, 'true'))
  }
  await Promise.all([
    once(storageKeys.pushAlias + id, () => addPushAlias(id), !fromFetch),
    once(storageKeys.pushGenusTags + id, () =>
      addPushTags(genusTags(task.state().entities.myUser.privateData?.genusesFollowed as readonly string[])),
    ),
  ])
}

/** Has the push service told anew which genera the person follows. */
export const removeGenusOneSignalKeyLock = (userId: string) => storage.remove([storageKeys.pushGenusTags + userId])
