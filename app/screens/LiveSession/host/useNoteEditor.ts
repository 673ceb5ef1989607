import { useNote } from '../../../components/live/channel/useNote.ts'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { useTyped } from '../useTyped.ts'

/** The note that the host writes: what others write meanwhile never replaces it, and what does not go out stays. */
export function useNoteEditor() {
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
  return {
    text: typed ?? note,
    type,
    /** Publishes another note only: one that was not read yet would be wiped. */
    async save() {
      if (typed === undefined) return
      if (typed.trim() === note) type(undefined)
      else await publish(typed)
    },
  }
}
