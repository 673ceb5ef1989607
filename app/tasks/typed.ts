import { isThere } from '../device/media/filePart'
import { type Entered, valueAt } from '../domain/formValues.ts'
import { submissionEnded, submitted } from '../store/submissions.ts'
import { formTyped, selectTyped, typedRestored } from '../store/typed.ts'
import { selectCurrentUserId } from '../store/users/currentUserSelectors.ts'
import { keepOnDevice } from './keepOnDevice.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher } from './watcher.ts'

const address = '.uri'

/** Phones empty the place where picked photos lie, and browsers forget them with their page. */
async function withoutLostFiles<Kept extends Entered>(entered: Kept): Promise<Kept> {
  const { values, touched } = entered
  const files = touched.filter(path => path.endsWith(address))
  const areThere = await Promise.all(files.map(path => isThere(String(valueAt(values, path)))))
  const lost = files.filter((_, place) => !areThere[place]).map(path => path.slice(0, -address.length))
  const isLost = (path: string) => lost.some(file => path === file || path.startsWith(`${file}.`))
  return { ...entered, touched: touched.filter(path => !isLost(path)) }
}

const mapValues = async <From, To>(all: Readonly<Record<string, From>>, change: (one: From) => Promise<To>) =>
  Object.fromEntries(
    await Promise.all(Object.entries(all).map(async ([key, one]) => [key, await change(one)] as const)),
  )

export const typedWatcher: AppWatcher = routes => {
  /** By request: another try sends the same words, whatever was typed since. */
  const words = new WeakMap<object, Entered | undefined>()

  routes.every(submitted, async (task, request) => {
    const { form } = request
    const typed = () => selectTyped(form)(task.state())
    if (!words.has(request)) words.set(request, typed())
    const sent = words.get(request)
    const { error } = await task.take(submissionEnded(form))
    // Whoever has gone on typing has not sent that yet.
    if (sent && !error && typed() === sent) task.put(formTyped(selectCurrentUserId(task.state()), form))
  })

  keepOnDevice(routes, {
    key: storageKeys.typed,
    slice: 'typed',
    on: [formTyped],
    restore: async (task, left) => {
      const found = mapValues(left, (forms = {}) => mapValues(forms, async one => one && withoutLostFiles(one)))
      task.put(typedRestored(await task.wait(found)))
    },
  })
}
