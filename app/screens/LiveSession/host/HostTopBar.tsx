import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useNote } from '../../../components/live/channel/useNote.ts'
import { videoGround, VideoText } from '../../../components/live/VideoText.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveTitle } from '../../../store/live/showSelectors.ts'
import { NoteLine, noteStyles } from '../NoteLine.tsx'
import { TopBar } from '../TopBar.tsx'
import { useHostTools } from './HostToolsProvider.tsx'
import { TimeOnAir } from './TimeOnAir.tsx'
import { UntilOnAir } from './UntilOnAir.tsx'

const { PALE } = materialTheme.COLORS

export const HostTopBar = () => {
  const { liveId, isInPracticeMode } = useLive()
  const { openSetNoteModal } = useHostTools()
  const { note } = useNote()
  const title = useSelector(selectLiveTitle(liveId))
  return (
    <TopBar
      timer={!isInPracticeMode && <TimeOnAir />}
      note={
        <>
          {isInPracticeMode && <UntilOnAir liveId={liveId} />}
          {note ? (
            <NoteLine title={title} note={note} onPress={openSetNoteModal} />
          ) : (
            <Tap style={[videoGround, noteStyles.line]} onPress={openSetNoteModal}>
              <Icon family="Feather" name="file-plus" size={16} color={PALE} />
              <VideoText underline size={13} color={PALE}>
                {t('screen:live:AddNoteHeader')}
              </VideoText>
            </Tap>
          )}
        </>
      }
    />
  )
}
