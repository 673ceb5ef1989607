import { VideoActionsSheet } from '../video/VideoActionsSheet.tsx'
import { LiveAudienceSheet } from '../people/LiveAudienceSheet.tsx'
import { UserMenuSheet } from '../people/UserMenuSheet.tsx'
import { HostCongratulationSheet } from './HostCongratulationSheet.tsx'
import { HostStoreSheet } from './HostStoreSheet.tsx'
import { LiveNoteEditorSheet } from './LiveNoteEditorSheet.tsx'
import { LiveTimerSheet } from './LiveTimerSheet.tsx'
import { PracticeModeSheet } from './PracticeModeSheet.tsx'
import { QuickAddPlantSheet } from './QuickAddPlantSheet.tsx'

/** What opens over a host's room. */
export const HostSheets = () => (
  <>
    <QuickAddPlantSheet />
    <HostStoreSheet />
    <LiveNoteEditorSheet />
    <LiveTimerSheet />
    <PracticeModeSheet />
    <VideoActionsSheet />
    <LiveAudienceSheet />
    <UserMenuSheet />
    <HostCongratulationSheet />
  </>
)
