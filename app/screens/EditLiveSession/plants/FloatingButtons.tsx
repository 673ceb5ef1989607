import { StyleSheet, View } from 'react-native'
import { handleShareLiveSession } from '../../../components/live/handleShareLiveSession.ts'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { FloatingButton } from '../FloatingButton.tsx'
import { QuickPhotoButton } from '../QuickPhotoButton.tsx'
import { AddPlantIcon } from './AddPlantIcon.tsx'
import { usePlantEditor } from './PlantEditorProvider.tsx'

/** Within reach of a thumb, however long the list of plants is. */
export const FloatingButtons = ({ liveId }: { liveId: string }) => {
  const { add, addPhoto } = usePlantEditor()
  const { paddingBottom } = useBottomRoom()
  return (
    <View style={[styles.buttons, { bottom: paddingBottom }]}>
      <FloatingButton aria-label={t('screen:form:Share')} onPress={() => void handleShareLiveSession(liveId)}>
        <Icon family="Feather" name="share" size={22} color={materialTheme.COLORS.PRIMARY} />
      </FloatingButton>
      <View style={styles.gap} />
      <QuickPhotoButton onPhoto={addPhoto} />
      <FloatingButton aria-label={t('screen:live:AddPlantTitle')} onPress={add}>
        <AddPlantIcon />
      </FloatingButton>
    </View>
  )
}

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
})
