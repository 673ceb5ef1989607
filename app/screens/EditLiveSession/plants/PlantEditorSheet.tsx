import { useState } from 'react'
import { useRoom } from '../../../components/live/channel/useRoom.ts'
import { useShowPlant } from '../../../components/live/store/useShowPlant.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../../components/ui/sheets/SheetBar.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { PlantEditor } from './PlantEditor.tsx'
import { usePlantEditor } from './PlantEditorProvider.tsx'
import { RemovePlantButton } from './RemovePlantButton.tsx'

/** In which the host writes a new plant, or changes one. */
export const PlantEditorSheet = () => {
  const { route, isOpen, close } = usePlantEditor()
  const { formId, isEdit } = route?.[1] ?? {}
  const plant = useShowPlant(isEdit && formId ? formId : '')
  const title = t(isEdit ? 'screen:live:EditPlantTitle' : 'screen:live:AddPlantTitle')
  const isInShow = useRoom(({ plants }) => !!formId && formId in plants)
  const [seenId, setSeenId] = useState<string>()
  if (isInShow && formId !== seenId) setSeenId(formId)
  // Another device has taken it out.
  const isGone = isEdit && formId === seenId && !isInShow
  return (
    <ScreenSheet
      isFitted
      aria-label={title}
      isOpen={isOpen && !isGone}
      close={close}
      bar={
        <SheetBar
          bold
          color={materialTheme.COLORS.PRIMARY}
          title={title}
          isBack={isEdit}
          onClose={close}
          aside={plant && <RemovePlantButton plant={plant} onRemoved={close} />}
        />
      }
    >
      {/* "Save & Next" leaves the sheet open for a form of its own. */}
      {route && <PlantEditor key={formId} route={route} plant={plant} />}
    </ScreenSheet>
  )
}
