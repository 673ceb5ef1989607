import { Image } from 'expo-image'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { LocalFile } from '../../device/filePart'
import { t } from '../../i18n/t.ts'
import { FieldFrame } from '../form/FieldFrame.tsx'
import { Icon } from '../Icon.tsx'
import { askForPhotos } from '../photoSources.ts'
import { Tap } from '../Tap.tsx'
import { kitColors, materialTheme } from '../theme.ts'

interface Props {
  label: string
  photo?: LocalFile
  disabled?: boolean
  onChange: (photo?: LocalFile) => void
}

/** Room for one photo; a tap takes it away again. */
export const PhotoField = ({ label, photo, disabled, onChange }: Props) => {
  const side = useWindowDimensions().width / 3 - 15
  return (
    <FieldFrame label={label}>
      <Tap
        aria-label={photo ? t('screen:user:RemovePhoto') : label}
        disabled={disabled}
        style={[styles.slot, { width: side, height: side }, !photo && styles.empty]}
        onPress={() => (photo ? onChange() : askForPhotos(([chosen]) => onChange(chosen)))}
      >
        {photo ? (
          <>
            <Image source={photo.uri} contentFit="cover" style={StyleSheet.absoluteFill} />
            <View style={styles.badge}>
              <Icon family="AntDesign" name="close" size={14} color={kitColors.WHITE} />
            </View>
          </>
        ) : (
          <Icon family="Feather" name="camera" size={28} color={materialTheme.COLORS.PRIMARY} />
        )}
      </Tap>
    </FieldFrame>
  )
}

const badge = 24
const styles = StyleSheet.create({
  slot: { marginVertical: 10, borderRadius: 8, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: materialTheme.COLORS.PRIMARY },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: badge,
    height: badge,
    borderRadius: badge / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: materialTheme.COLORS.PRIMARY,
  },
})
