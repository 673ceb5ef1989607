/*
 * Shows the photos of a listing as thumbnails, one of them primary, with a dashed tile for adding
 * more. `usePhotoSet` supplies the photos, the id of the primary one, and the ways to add and
 * remove; choosing another goes straight to the caller's `setPrimaryPhoto`. With room for a single
 * photo there is nothing to choose, so the same thumbnail is drawn larger and a tap on it picks a
 * photo instead.
 */
import { StyleSheet, View } from 'react-native'
import { mostPhotos } from '../../../domain/photoSet.ts'
import { t } from '../../../i18n/t.ts'
import { type FieldProps, FieldFrame } from '../form/FieldFrame.tsx'
import { useFramed } from '../form/framed.ts'
import { memoField } from '../form/memoField.ts'
import { MaterialIcon } from '../MaterialIcon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { PhotoThumbnail } from './PhotoThumbnail.tsx'
import { type PhotoSetProps, usePhotoSet } from './usePhotoSet.ts'

const { COLORS } = materialTheme

/**
 * `setPrimaryPhoto` comes from `PhotoSetProps` and may be left out: a tap on one of several photos
 * then changes nothing.
 */
interface Props extends Pick<FieldProps, 'label' | 'error' | 'disabled'>, PhotoSetProps {
  /**
   * The size of the label above the field, 16 unless given.
   */
  sizeLabel?: number
  /** The most photos it takes; a single one is shown large. */
  numberOfImages?: number
  /** The single one is a tile beside other fields, of this size, and says this below its camera. */
  tile?: { readonly width: number; readonly height: number; readonly text: string }
}

/** The photos of something for sale. The framed one is saved first; a tap on another chooses that. */
export const ListingPhotosField = memoField((props: Props) => {
  const { label, error, disabled = false, sizeLabel = 16, numberOfImages = mostPhotos, setPrimaryPhoto } = props
  const { tile } = props
  // `primary` is an id and not a place, so it still points to the same photo when one before it is
  // removed.
  const { photos, primary, add, remove } = usePhotoSet(props, numberOfImages)
  // Goes by how many photos are allowed, not by how many there are: one photo in a field for
  // several is still drawn small.
  const isSingle = numberOfImages === 1
  // The size of a `tile` counts only for a single photo, and the thumbnail and the tile for adding
  // share it, so the field does not change its size when the photo arrives.
  const size = isSingle ? (tile ?? large) : small

  // The tile for adding goes away when the field is disabled or full: with room for 1, as soon as
  // there is a photo. A disabled field is a plain group, as nothing can be chosen in it. The
  // legend needs at least two photos, and is hidden from screen readers because the group already
  // bears the same words.
  return (
    <FieldFrame label={label} labelSize={sizeLabel} error={error} hideDivider={!!tile}>
      <View
        role={disabled ? 'group' : 'radiogroup'}
        aria-label={t('screen:listing:PrimaryPhoto')}
        style={styles.photos}
      >
        {photos.map(({ id, uri }, place) => (
          <PhotoThumbnail
            key={id}
            uri={uri}
            place={place}
            total={photos.length}
            isPrimary={id === primary}
            size={size}
            disabled={disabled}
            onPress={isSingle ? add : () => setPrimaryPhoto?.(id)}
            remove={remove}
          />
        ))}
        {!disabled && photos.length < numberOfImages && <AddPhoto size={size} text={tile?.text} onPress={add} />}
      </View>
      {photos.length > 1 && (
        <View aria-hidden style={styles.legend}>
          <View style={styles.dot} />
          <AppText muted size={12}>
            {t('screen:listing:PrimaryPhoto')}
          </AppText>
        </View>
      )}
    </FieldFrame>
  )
})

/**
 * `text` is given only where the field is a `tile`; without it the camera stands alone.
 */
interface AddPhotoProps {
  size: { readonly width: number; readonly height: number }
  text?: string
  onPress: () => void
}

/**
 * A component of its own, so that `useFramed` is called beneath the `FieldFrame` and not in the
 * field that draws it. The tap target gets the frame's `control` as its ref. `size` comes last in
 * the styles and sets the width and height, which `add` leaves open.
 */
const AddPhoto = ({ size, text, onPress }: AddPhotoProps) => (
  <Tap ref={useFramed().control} aria-label={t('screen:listing:AddPhoto')} style={[styles.add, size]} onPress={onPress}>
    <MaterialIcon name="camera-plus" size={24} color={COLORS.PRIMARY} />
    {text && (
      <AppText center size={13} color={COLORS.PRIMARY}>
        {text}
      </AppText>
    )}
  </Tap>
)

/**
 * For each photo where several are allowed.
 */
const small = { width: 50, height: 50 }
/**
 * For a single photo without a `tile`.
 */
const large = { width: 200, height: 150 }

/**
 * The dot is 10 wide with a radius of 5, which makes it a circle.
 */
const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 14, paddingVertical: 10 },
  add: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 5,
    borderColor: COLORS.PRIMARY,
    alignItems: 'center',
    justifyContent: 'center',
  },
  legend: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, paddingBottom: BASE / 2 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.HIGHLIGHT },
})
