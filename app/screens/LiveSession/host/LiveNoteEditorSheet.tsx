import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../../components/ui/sheets/SheetBar.tsx'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveTitle } from '../../../store/live/showSelectors.ts'
import { useHostTools } from './HostToolsProvider.tsx'
import { NoteForm } from './NoteForm.tsx'
import { useNoteEditor } from './useNoteEditor.ts'

/** Where the host writes the note at the top of the room, which goes out as the sheet closes. */
export const LiveNoteEditorSheet = () => {
  const { setNoteModal, closeSetNoteModal } = useHostTools()
  const name = t('screen:live:Note')
  const title = useSelector(selectLiveTitle(useOpenShow().liveId)) || name
  const { text, type, save } = useNoteEditor()
  const close = () => {
    closeSetNoteModal()
    void save()
  }
  return (
    <ScreenSheet
      isFitted
      aria-label={name}
      isOpen={setNoteModal}
      close={close}
      bar={<SheetBar title={name} onClose={close} />}
    >
      <NoteForm title={title} note={text} type={type} close={close} />
    </ScreenSheet>
  )
}
