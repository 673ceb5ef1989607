import { StyleSheet, View } from 'react-native'
import { handleShareLiveSession } from '../../../components/live/handleShareLiveSession.ts'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { QuickPhotoButton } from '../QuickPhotoButton.tsx'
import { AddPlantIcon } from './AddPlantIcon.tsx'
import { usePlantEditor } from './PlantEditorProvider.tsx'

const { PRIMARY, SECONDARY, SHADOW } = materialTheme.COLORS

/** Within reach of a thumb, however long the list of plants is. */
export const FloatingButtons = ({ liveId }: { liveId: string }) => {
  const { add, addPhoto } = usePlantEditor()
  const { paddingBottom } = useBottomRoom()
  return (
    <View style={[styles.buttons, { bottom: paddingBottom }]}>
      <Tap
        aria-label={t('screen:form:Share')}
        style={styles.button}
        onPress={() => void handleShareLiveSession(liveId)}
      >
        <Icon family="Feather" name="share" size={22} color={PRIMARY} />
      </Tap>
      <View style={styles.gap} />
      <QuickPhotoButton onPhoto={addPhoto} />
      <Tap aria-label={t('screen:live:AddPlantTitle')} style={styles.button} onPress={add}>
        <AddPlantIcon />
      </Tap>
    </View>
  )
}

const size = 48
const styles = StyleSheet.create({
  buttons: {
    position: 'absolute',
    left: 20,
    right: 20,
    flexDirection: 'row',
    gap: BASE * 0.75,
    pointerEvents: 'box-none',
  },
  gap: { flex: 1, pointerEvents: 'none' },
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
