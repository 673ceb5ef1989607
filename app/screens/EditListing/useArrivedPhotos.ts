import { useSelector } from '../../store/hooks.ts'
import type { ListingForm } from './editorForm.ts'

/** A save may fail after the listing took its photos: they are among those that it has, and new no more. */
export function useArrivedPhotos(formId: string, { values, stored, change, resetField }: ListingForm) {
  const sent = useSelector(state => state.listingProgress[formId]?.photos)
  const { selectedPhotos } = stored.images
  const photosToAdd = values.images.photosToAdd.filter(({ uri }) => !selectedPhotos.includes(sent?.[uri] ?? ''))
  if (photosToAdd.length === values.images.photosToAdd.length) return
  resetField('primaryImageIndex')
  // Nobody has changed anything: the form is still the one that is being saved.
  if (photosToAdd.length === 0) resetField('images')
  else change('images', { selectedPhotos, photosToAdd })
}
