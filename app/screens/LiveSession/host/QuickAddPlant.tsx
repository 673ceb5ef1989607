import { StyleSheet, View } from 'react-native'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { PlantForm } from '../../../components/live/plant/PlantForm.tsx'
import { usePlantForm } from '../../../components/live/plant/usePlantForm.ts'
import { Button } from '../../../components/ui/Button.tsx'
import { ErrorBanner } from '../../../components/ui/ErrorBanner.tsx'
import { Locked } from '../../../components/ui/form/Locked.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../../components/ui/sheets/SheetBar.tsx'
import { useOpenWhenIdle } from '../../../components/ui/sheets/SheetStage.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { choicesOf } from '../../../domain/live/plantForm.ts'
import { initiaLImagesData } from '../../../domain/photoSet.ts'
import { t } from '../../../i18n/t.ts'
import { useHostTools } from './HostToolsProvider.tsx'
import { PlantPhotoTile } from './PlantPhotoTile.tsx'
import type { PlantInHand } from './usePlantsInHand.ts'

const { MUTED, PRIMARY, WHITE } = materialTheme.COLORS

/** One plant that the host adds, with its sheet. */
export const QuickAddPlant = ({ plant }: { plant: PlantInHand }) => {
  const { formId, begun, photo, photoState, isLeft } = plant
  const tools = useHostTools()
  const isInHand = tools.inHand.formId === formId
  const { liveId } = useOpenShow()
  const { form, add, isLoading, error } = usePlantForm({
    route: ['LiveSession', { liveId, formId }],
    begun,
    images: photo && { ...initiaLImagesData, photosToAdd: [photo] },
    onSaved() {
      if (isInHand) tools.closeAddQuickPlantListingModal()
      tools.leavePlant(formId, 'saved', choicesOf(form.values))
    },
  })
  const close = () => {
    tools.closeAddQuickPlantListingModal()
    if (isLoading) tools.leavePlant(formId, 'sent', choicesOf(form.values))
  }
  useOpenWhenIdle(isLeft === 'sent' && !isLoading && error !== null, () => {
    tools.takeUpPlant(formId)
    tools.openAddQuickPlantListingModal()
  })

  const title = t('screen:live:AddPlantTitle')
  const noPhoto = photoState === 'failed' && 'screen:live:PhotoNotTaken'
  const trouble = error ? 'screen:live:PlantNotAdded' : noPhoto
  const isWaiting = isLoading || photoState === 'taking'
  const ink = form.isValid ? WHITE : MUTED
  const bottom = useBottomRoom()
  return (
    <ScreenSheet
      isFitted
      aria-label={title}
      isOpen={isInHand && tools.addQuickPlantListingModal}
      close={close}
      bar={<SheetBar bold color={PRIMARY} title={title} onClose={close} />}
    >
      <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <Locked isLocked={isLoading}>
          <PlantForm
            form={form}
            autoFocus={!form.values.label}
            photo={
              <PlantPhotoTile
                photo={photo}
                photoState={photoState}
                remove={tools.removePhoto}
                onPress={() => {
                  close()
                  tools.setIsInScreenShotMode(true)
                }}
              />
            }
          />
        </Locked>
      </KeyboardScroll>
      <View style={[styles.foot, bottom]}>
        {trouble && <ErrorBanner slim text={t(trouble)} style={styles.banner} />}
        <View style={styles.buttons}>
          <Button
            title={t('screen:form:Add')}
            height={48}
            containerStyle={styles.button}
            disabled={!form.isValid}
            loading={isWaiting}
            onPress={add()}
          />
          <Button
            aria-label={t('screen:live:AddAndPin')}
            title={t('screen:form:AddAndFocus')}
            icon={<Icon family="Ionicons" name="pin" size={20} color={ink} />}
            iconRight
            height={48}
            containerStyle={styles.button}
            disabled={!form.isValid}
            loading={isWaiting}
            onPress={add(true)}
          />
        </View>
      </View>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({
  fields: { paddingHorizontal: BASE },
  foot: { paddingHorizontal: BASE, paddingTop: BASE / 2 },
  banner: { marginVertical: BASE / 2 },
  buttons: { flexDirection: 'row', gap: BASE / 2 },
  button: { flex: 1, width: 'auto' },
})
