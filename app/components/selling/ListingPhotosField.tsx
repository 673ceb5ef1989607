import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { AppText } from '../AppText.tsx'
import { type FieldProps, FieldFrame } from '../form/FieldFrame.tsx'
import { memoField } from '../form/memoField.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { type PhotoSetProps, usePhotoSet } from './usePhotoSet.ts'

const { COLORS } = materialTheme

interface Props extends Pick<FieldProps, 'label' | 'error' | 'disabled'>, PhotoSetProps {
  sizeLabel?: number
  /** The most photos it takes; a single one is shown large. */
  numberOfImages?: number
}

/** The photos of a listing; a tap on one makes it the primary photo. */
export const ListingPhotosField = memoField((props: Props) => {
  const { label, error, disabled = false, sizeLabel = 16, numberOfImages = 9, setPrimaryImageIndex } = props
  const { photos, primary, add, remove } = usePhotoSet(props, numberOfImages)
  return (
    <FieldFrame label={label} labelSize={sizeLabel} error={error}>
      <View style={styles.photos}>
        {photos.map(({ id, uri }, place) => (
          <View key={id}>
            <Tap disabled={disabled} onPress={() => setPrimaryImageIndex?.(place)}>
              <Image source={uri} style={[styles.photo, place === primary && styles.primary]} />
            </Tap>
            {!disabled && (
              <Tap aria-label={t('screen:user:RemovePhoto')} style={styles.remove} onPress={() => remove(place)}>
                <Icon family="AntDesign" name="close" size={11} color={COLORS.WHITE} />
              </Tap>
            )}
          </View>
        ))}
        {!disabled && photos.length < numberOfImages && (
          <Tap aria-label={label} style={[styles.photo, styles.add]} onPress={add}>
            <Icon family="Feather" name="camera" size={20} color={COLORS.PRIMARY} />
          </Tap>
        )}
      </View>
      {photos.length > 1 && <AppText muted>Primary photo</AppText>}
    </FieldFrame>
  )
})

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2, paddingVertical: BASE / 2 },
  photo: { width: 50, height: 50, borderRadius: 5 },
  primary: { borderWidth: 3, borderColor: COLORS.PRIMARY },
  add: { borderWidth: 1, borderStyle: 'dashed', alignItems: 'center', justifyContent: 'center' },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 17,
    height: 17,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.TRUE_BLACK,
  },
})
