import type { StyleProp, ViewStyle } from 'react-native'
import type { RenderMode } from '../../../device/live/videoEngineApi.ts'
import type { VideoCallSetup } from '../../../store/live/videoCall.ts'
import type { EngineHandle } from './engineHandle.ts'

export interface LiveVideoKitProps {
  connectionData: Pick<VideoCallSetup, 'channel' | 'liveId'>
  /** The numbers are those of `liveVideoSettings`. Only the role may change while the call is shown. */
  settings: Omit<VideoCallSetup, 'channel' | 'liveId'> & { mode: RenderMode; layout: number }
  rtcCallbacks?: {
    /** Each time, also when the call was lost and has come back. */
    JoinChannelSuccess?: () => void
    /** Whether anybody else can be seen: as soon as that changes. */
    PictureChanged?: (isThere: boolean) => void
    SwitchCamera?: () => void
    EndCall?: () => void
  }
  styleProps?: {
    UIKitContainer?: StyleProp<ViewStyle>
    /** The call's own buttons. */
    localBtnContainer?: StyleProp<ViewStyle>
  }
  /** Shown until the call is there. */
  loader?: React.ReactNode
  /** Gets what others move the call with. */
  agoraEngineRef?: React.RefObject<EngineHandle | null>
}
