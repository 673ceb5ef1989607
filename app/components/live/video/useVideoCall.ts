import { useEffect, useEffectEvent, useId } from 'react'
import { everybody, isWanted, type UidEntry } from '../../../domain/live/callState.ts'
import { useSelector, useStore } from '../../../store/hooks.ts'
import { changeVideoRole, closeVideoCall, openVideoCall, selectVideoCall } from '../../../store/live/videoCall.ts'
import { createEngineHandle } from './engineHandle.ts'
import type { LiveVideoKitProps } from './LiveVideoKitProps.ts'

const isOnPicture = ({ uid, video }: UidEntry) => uid !== 'local' && isWanted(video)

/** Has the call of a view for as long as it is shown. */
export function useVideoCall({ connectionData, settings, rtcCallbacks, agoraEngineRef }: LiveVideoKitProps) {
  const viewId = useId()
  const store = useStore()
  const open = useEffectEvent(() => {
    const { role, profile, activeSpeaker } = settings
    // First: whoever reads it is told of the call by the store.
    if (agoraEngineRef) agoraEngineRef.current = createEngineHandle(store, viewId)
    store.dispatch(openVideoCall(viewId, { ...connectionData, role, profile, activeSpeaker }))
  })
  useEffect(() => {
    open()
    return () => void store.dispatch(closeVideoCall(viewId))
  }, [store, viewId])
  useEffect(() => void store.dispatch(changeVideoRole(viewId, settings.role)), [store, viewId, settings.role])

  const call = useSelector(selectVideoCall(viewId))
  const localUid = call?.localUid
  const isJoined = localUid !== undefined
  const tellJoined = useEffectEvent(() => rtcCallbacks?.JoinChannelSuccess?.())
  useEffect(() => {
    if (isJoined) tellJoined()
  }, [isJoined])

  const isSeen = isJoined && call !== undefined && everybody(call.uidState).some(isOnPicture)
  const tellPicture = useEffectEvent((isThere: boolean) => rtcCallbacks?.PictureChanged?.(isThere))
  useEffect(() => tellPicture(isSeen), [isSeen])
  return { viewId, call, localUid }
}
