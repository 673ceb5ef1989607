import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useNote } from '../../../components/live/channel/useNote.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveTitle } from '../../../store/live/showSelectors.ts'
import { useTyped } from '../useTyped.ts'
import { useHostTools } from './HostToolsProvider.tsx'
import { NoteForm } from './NoteForm.tsx'

/**
 * Where the host writes the note at the top of the room. It goes out as the sheet closes, if it is another one; what does
 * not go out stays.
 */
export const LiveNoteEditorSheet = () => {
  const { setNoteModal, closeSetNoteModal } = useHostTools()
  const { liveId } = useLive()
  const title = useSelector(selectLiveTitle(liveId)) || t('screen:live:Note')
  const { note = '', publishNote } = useNote()
  const { typed, type, latest } = useTyped('note')

  const publish = async (text: string) => {
    if (await publishNote(text.trim())) {
      if (latest() === text) type(undefined)
      return
    }
    showAlert({
      title: t('screen:live:NoteNotSent'),
      buttons: [
        { text: t('screen:form:Close'), style: 'cancel' },
        { text: t('screen:form:TryAgain'), onPress: () => void publish(text) },
      ],
    })
  }
  const close = () => {
    closeSetNoteModal()
    if (typed === undefined) return
    if (typed.trim() === note) type(undefined)
    else void publish(typed)
  }

  return (
    <ScreenSheet isFitted aria-label={t('screen:live:Note')} isOpen={setNoteModal} close={close}>
      <NoteForm title={title} note={typed ?? note} type={type} close={close} />
    </ScreenSheet>
  )
}
