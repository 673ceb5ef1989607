/*
 * Shows the current note, or a muted 'None' while it is empty, and gives the host a field whose
 * text is cleared once publishNote resolves to true.
 */
import { useNote } from '../../../components/live/channel/useNote.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Entry } from './Entry.tsx'
import { Section } from './Section.tsx'

export const Note = () => {
  const { note, publishNote } = useNote()
  const { isHost } = useOpenShow()
  return (
    <Section title="Note">
      <AppText muted={!note}>{note || 'None'}</AppText>
      {isHost && <Entry label="New note" action="Publish note" onEnter={publishNote} />}
    </Section>
  )
}
