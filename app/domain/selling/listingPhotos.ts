import equal from 'fast-deep-equal'
import type { NewPhoto } from '../photoSet.ts'
import type { ListingWrite } from './listingWrite.ts'

/**
 * A listing's photos with what was done to them in a form: those that it removed go, also new ones that an earlier
 * attempt has sent, and what other devices did stays. `sent` has the form's own by their ids. Undefined where all stay.
 */
export function photosAfter(
  { imagesData, knownPhotos = [] }: Pick<ListingWrite, 'imagesData' | 'knownPhotos'>,
  present: readonly string[],
  sent: Readonly<Record<string, NewPhoto>> = {},
  primaryPhoto?: string,
): readonly string[] | undefined {
  if (!imagesData) return undefined
  const idOf = (photo: string) => Object.keys(sent).find(id => sent[id]?.uri === photo) ?? photo
  const held = [...imagesData.selectedPhotos, ...imagesData.photosToAdd.map(({ uri }) => idOf(uri))]
  const isGone = (id: string) => !held.includes(id) && (knownPhotos.includes(id) || id in sent)
  const added = held.filter(id => !present.includes(id) && !knownPhotos.includes(id))
  const photos = [...present.filter(id => !isGone(id)), ...added]
  const primary = photos.indexOf(idOf(primaryPhoto ?? ''))
  const ordered = primary > 0 ? [photos[primary]!, ...photos.toSpliced(primary, 1)] : photos
  return equal(ordered, present) ? undefined : ordered
}
