import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { VideoButton } from '../../../components/live/VideoButton.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { LiveStatusBadges } from '../LiveStatusBadges.tsx'

export const ViewerTopBar = () => {
  const { openNoteModal } = useLive()
  return (
    <>
      <LiveStatusBadges />
      <VideoButton aria-label="Note" onPress={openNoteModal}>
        <Icon family="AntDesign" name="info-circle" color={materialTheme.COLORS.WHITE} />
      </VideoButton>
    </>
  )
}
