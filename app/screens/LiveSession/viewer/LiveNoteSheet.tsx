import { ScrollView, StyleSheet } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useNote } from '../../../components/live/channel/useNote.ts'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveTitle } from '../../../store/live/showSelectors.ts'

const { NIGHT, WHITE } = materialTheme.COLORS

/** What the host has written for everybody, as a whole. */
export const LiveNoteSheet = () => {
  const { liveId, noteModal, closeNoteModal } = useLive()
  const { note } = useNote()
  const title = useSelector(selectLiveTitle(liveId))
  const room = useBottomRoom()
  return (
    <ScreenSheet isFitted aria-label={title || 'Note'} ground={NIGHT} isOpen={noteModal} close={closeNoteModal}>
      <ScrollView contentContainerStyle={[styles.content, room]}>
        <AppText bold role="heading" size={16} color={WHITE}>
          {title}
        </AppText>
        <AppText size={16} color={WHITE}>
          {note}
        </AppText>
      </ScrollView>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: BASE, gap: BASE / 2 } })
