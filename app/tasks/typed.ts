import { isThere } from '../device/media/filePart'
import { enter, type Entered, valueAt } from '../domain/formValues.ts'
import { isPlainObject } from '../domain/records/merge.ts'
import { submissionEnded, submitted } from '../store/submissions.ts'
import { formTyped, selectTyped, typedRead, typedRestored } from '../store/typed.ts'
import { selectCurrentUserId } from '../store/users/currentUserSelectors.ts'
import { keepOnDevice } from './keepOnDevice.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher } from './watcher.ts'

const address = '.uri'

const isFile = (value: unknown): value is { readonly uri: string } =>
  isPlainObject(value) && typeof value.uri === 'string'

/** The same for lists of them, which lose some and keep the others. */
async function withoutLostPhotos(entered: Entered): Promise<Entered> {
  let form = { stored: {}, ...entered }
  for (const path of entered.touched) {
    const photos = valueAt(entered.values, path)
    if (!Array.isArray(photos) || !photos.every(isFile)) continue
    const areThere = await Promise.all(photos.map(({ uri }) => isThere(uri)))
    form = enter(
      form,
      path,
      photos.filter((_, place) => areThere[place]),
    )
  }
  return { ...entered, values: form.values }
}

/** Phones empty the place where picked photos lie, and browsers forget them with their page. */
async function withoutLostFiles(entered: Entered): Promise<Entered> {
  const { values, touched } = await withoutLostPhotos(entered)
  const files = touched.filter(path => path.endsWith(address))
  const areThere = await Promise.all(files.map(path => isThere(String(valueAt(values, path)))))
  const lost = files.filter((_, place) => !areThere[place]).map(path => path.slice(0, -address.length))
  const isLost = (path: string) => lost.some(file => path === file || path.startsWith(`${file}.`))
  return { ...entered, values, touched: touched.filter(path => !isLost(path)) }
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
    onRead: task => task.put(typedRead()),
  })
}
