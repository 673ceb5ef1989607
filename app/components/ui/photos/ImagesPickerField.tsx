/*
 * Shows a fixed number of slots for photos: the filled ones first, then the free ones.
 * `usePhotoSet` holds the logic, and this draws its `photos` and passes taps back, to `remove` for
 * a filled slot and to `add` for a free one. Each slot is named by its place, counted from 1.
 */
import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { type FieldProps, FieldFrame } from '../form/FieldFrame.tsx'
import { memoField } from '../form/memoField.ts'
import { PhotoSlot } from './PhotoSlot.tsx'
import { type PhotoSetProps, usePhotoSet } from './usePhotoSet.ts'

interface Props extends Pick<FieldProps, 'label' | 'error'>, PhotoSetProps {
  /** The most photos it takes: there is a slot for each. */
  numberOfImages?: number
}

/** Photos whose order does not matter, in rows of three. */
export const ImagesPickerField = memoField((props: Props) => {
  const { label, error, numberOfImages = 6 } = props
  const { photos, add, remove } = usePhotoSet(props, numberOfImages)
  // The free places go on counting where the photos end: 6 slots with 2 photos give 2, 3, 4 and 5,
  // read out as 3 to 6. With more photos than slots there are none. The numbers are also the keys,
  // so when a photo is added, slot 2 goes and the others stay as they are.
  const free = Array.from({ length: Math.max(0, numberOfImages - photos.length) }, (_, place) => place + photos.length)
  return (
    <FieldFrame label={label} error={error}>
      <View style={styles.slots}>
        {photos.map(({ id, uri }, place) => (
          <PhotoSlot
            key={id}
            aria-label={t('screen:listing:RemovePhotoOf', { place: place + 1, total: photos.length })}
            photo={uri}
            onPress={() => remove(place)}
          />
        ))}
        {free.map(place => (
          <PhotoSlot
            key={place}
            aria-label={t(place > 0 ? 'screen:listing:AddPhotoOf' : 'screen:listing:AddPhoto', {
              place: place + 1,
              total: numberOfImages,
            })}
            asksForMore={place > 0}
            onPress={add}
          />
        ))}
      </View>
    </FieldFrame>
  )
})

/**
 * Slots that do not fit in a row wrap to the next.
 */
const styles = StyleSheet.create({ slots: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, paddingVertical: 10 } })
