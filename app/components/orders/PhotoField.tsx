import { StyleSheet, View } from 'react-native'
import type { LocalFile } from '../../device/media/filePart'
import { t } from '../../i18n/t.ts'
import { FieldFrame } from '../ui/form/FieldFrame.tsx'
import { PhotoSlot } from '../ui/photos/PhotoSlot.tsx'
import { askForPhotos } from '../ui/photos/photoSources.ts'

interface Props {
  label: string
  photo?: LocalFile
  disabled?: boolean
  /** As `askForPhotos` takes it. */
  asker?: string
  onChange: (photo?: LocalFile) => void
}

/** Room for one photo; a tap takes it away again. */
export const PhotoField = ({ label, photo, disabled, asker, onChange }: Props) => (
  <FieldFrame label={label}>
    <View style={styles.room}>
      <PhotoSlot
        aria-label={photo ? t('screen:user:RemovePhoto') : label}
        photo={photo?.uri}
        disabled={disabled}
        onPress={() => (photo ? onChange() : askForPhotos(([chosen]) => onChange(chosen), { asker }))}
      />
    </View>
  </FieldFrame>
)

const styles = StyleSheet.create({ room: { paddingVertical: 10 } })
