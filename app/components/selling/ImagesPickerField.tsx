import { Image } from 'expo-image'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { type FieldProps, FieldFrame } from '../form/FieldFrame.tsx'
import { memoField } from '../form/memoField.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { materialTheme } from '../theme.ts'
import { type PhotoSetProps, usePhotoSet } from './usePhotoSet.ts'

interface Props extends Pick<FieldProps, 'label' | 'error'>, PhotoSetProps {
  /** As many slots are shown. */
  numberOfImages?: number
}

/** A slot for each photo, in rows of three; a tap on a photo takes it away. */
export const ImagesPickerField = memoField((props: Props) => {
  const { label, error, numberOfImages = 6 } = props
  const { photos, add, remove } = usePhotoSet(props, numberOfImages)
  const side = useWindowDimensions().width / 3 - 15
  return (
    <FieldFrame label={label} error={error}>
      <View style={styles.slots}>
        {Array.from({ length: numberOfImages }, (_, place) => {
          const photo = photos[place]
          return (
            <Tap
              key={photo?.id ?? place}
              aria-label={photo ? t('screen:user:RemovePhoto') : label}
              style={[styles.slot, { width: side, height: side }]}
              onPress={() => (photo ? remove(place) : add())}
            >
              {photo ? (
                <Image source={photo.uri} style={StyleSheet.absoluteFill} />
              ) : (
                <Icon family="Feather" name="camera" size={28} color={materialTheme.COLORS.PRIMARY} />
              )}
            </Tap>
          )
        })}
      </View>
    </FieldFrame>
  )
})

const styles = StyleSheet.create({
  slots: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, paddingVertical: 10 },
  slot: { borderWidth: 1, borderStyle: 'dashed', alignItems: 'center', justifyContent: 'center' },
})
