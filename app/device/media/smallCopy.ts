import { within } from '../../domain/within.ts'
import type { LocalFile } from './filePart'
import { forget, shrink, sizeOf } from './shrink'

/** In bytes: what is quickly sent as it is. */
const little = 400_000
/** In milliseconds. */
const patience = 20_000

async function copy(photo: LocalFile, most: number) {
  if (!/^image\/(jpeg|png)$/.test(photo.contentType)) return undefined
  const size = await sizeOf(photo)
  const file = size > little ? await shrink(photo, most) : undefined
  if (!file) return undefined
  const small = { file, forget: () => forget(file) }
  if ((await sizeOf(file)) < size) return small
  small.forget()
  return undefined
}

let last: Promise<unknown> = Promise.resolve()

/**
 * A copy of a photo with so many pixels on its longer side, to be forgotten once it is sent; nothing where it would not be
 * smaller. Large photos fill much memory, so they are read one after another.
 */
export function smallCopy(photo: LocalFile, most: number) {
  const copied = last.then(() => {
    const making = copy(photo, most)
    return within(patience, making).catch(() => {
      // It may still come, when nobody waits for it any more.
      making.then(small => small?.forget()).catch(() => {})
      return undefined
    })
  })
  last = copied
  return copied
}
