import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useNote } from '../../../components/live/channel/useNote.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveTitle } from '../../../store/live/showSelectors.ts'
import { NoteLine } from '../NoteLine.tsx'
import { TopBar } from '../TopBar.tsx'

export const ViewerTopBar = () => {
  const { liveId, openNoteModal } = useLive()
  const { note } = useNote()
  const title = useSelector(selectLiveTitle(liveId))
  return <TopBar note={note && <NoteLine title={title} note={note} onPress={openNoteModal} />} />
}
