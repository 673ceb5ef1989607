import { StyleSheet } from 'react-native'
import { MaterialIcon } from '../../components/ui/MaterialIcon.tsx'
import { askForPhotos } from '../../components/ui/photos/photoSources.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { NewPhoto } from '../../domain/photoSet.ts'
import { t } from '../../i18n/t.ts'
import { useHostPaymentSettings } from './HostPaymentSettingsProvider.tsx'

const { PRIMARY, SECONDARY, SHADOW } = materialTheme.COLORS

/** A photo first: the form for a new plant opens with it. */
export const QuickPhotoButton = ({ onPhoto }: { onPhoto: (photo: NewPhoto) => void }) => {
  const { withSettingsCheck } = useHostPaymentSettings()
  const ask = () => askForPhotos(([photo]) => photo && onPhoto(photo), { title: t('screen:user:SelectPhoto') })
  return (
    <Tap aria-label={t('screen:live:addPhoto')} style={styles.button} onPress={() => withSettingsCheck(ask)}>
      <MaterialIcon name="camera-plus" size={24} color={PRIMARY} />
    </Tap>
  )
}

const size = 48
const styles = StyleSheet.create({
  button: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SECONDARY,
    boxShadow: `0 1px 3px ${SHADOW}`,
  },
})
