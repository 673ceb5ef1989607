/*
 * Joins the editor's photo picker to the form: the picker gets the new photos from the form's
 * values and the stored ones from the listing, and writes the choice of a primary photo back
 * through form.change. A notice follows for as long as a copied listing has no photos, and goes
 * once the first is added.
 */
import { Notice } from '../../components/selling/Notice.tsx'
import { memoPart } from '../../components/ui/form/memoPart.ts'
import { ListingPhotosField } from '../../components/ui/photos/ListingPhotosField.tsx'
import { countPhotos } from '../../domain/photoSet.ts'
import type { ListingImage } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import type { FormOf } from './editorForm.ts'

interface Props {
  /**
   * Narrowed to the same two values that memoPart is given below. A third value read here has to
   * be added in both places.
   */
  form: FormOf<'images' | 'primaryPhoto'>
  /** Those that the listing has. */
  images?: readonly ListingImage[]
  /**
   * Turns the picker off without hiding it.
   */
  isFrozen: boolean
  /** The seller is told why the photos of the listing are not there. */
  isCopyOfPublished: boolean
  asker: string
}

export const PhotosSection = memoPart(
  ['images', 'primaryPhoto'],
  ({ form, images, isFrozen, isCopyOfPublished, asker }: Props) => (
    <>
      <ListingPhotosField
        {...form.value('images')}
        label={t('screen:listing:EditListingPhotosFormPicturesLabel')}
        sizeLabel={14}
        images={images}
        primaryPhoto={form.values.primaryPhoto}
        setPrimaryPhoto={photo => form.change('primaryPhoto', photo)}
        disabled={isFrozen}
        asker={asker}
      />
      {isCopyOfPublished && countPhotos(form.values.images) === 0 && (
        <Notice>{t('screen:listing:EditListingPhotosDuplicateDisclaimer')}</Notice>
      )}
    </>
  ),
)
