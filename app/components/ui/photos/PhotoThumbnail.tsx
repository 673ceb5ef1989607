import { StyleSheet, View, type ViewStyle } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Picture } from '../Picture.tsx'
import { Tap } from '../Tap.tsx'
import { materialTheme } from '../theme.ts'
import { RemoveMark } from './RemoveMark.tsx'

const { COLORS } = materialTheme

interface Props {
  uri?: string
  place: number
  total: number
  isPrimary: boolean
  size: Pick<ViewStyle, 'width' | 'height'>
  disabled: boolean
  onPress: () => void
  remove: (place: number) => void
}

/** A photo that was chosen, with a cross that takes it away. */
export const PhotoThumbnail = (props: Props) => {
  const { uri, place, total, isPrimary, size, disabled, onPress, remove } = props
  const where = { place: place + 1, total }
  return (
    <View>
      <Tap
        role={disabled ? 'img' : 'radio'}
        aria-label={t(isPrimary ? 'screen:listing:PrimaryPhotoOf' : 'screen:listing:PhotoOf', where)}
        aria-checked={disabled ? undefined : isPrimary}
        disabled={disabled}
        style={[styles.photo, size]}
        onPress={onPress}
      >
        <Picture source={uri} contentFit="cover" style={StyleSheet.absoluteFill} />
        {isPrimary && total > 1 && <View style={styles.frame} />}
      </Tap>
      {!disabled && (
        <Tap
          aria-label={t('screen:listing:RemovePhotoOf', where)}
          reach={8}
          style={styles.remove}
          onPress={() => remove(place)}
        >
          <RemoveMark />
        </Tap>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  photo: { borderRadius: 5, overflow: 'hidden', backgroundColor: COLORS.PHOTO_GROUND },
  frame: { position: 'absolute', inset: 0, borderWidth: 3, borderRadius: 5, borderColor: COLORS.HIGHLIGHT },
  remove: { position: 'absolute', top: -5, right: -5 },
})
