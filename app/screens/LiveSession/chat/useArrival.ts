import { useEffect, useEffectEvent, useState } from 'react'
import { useAskWhile } from '../../../components/live/channel/useAskWhile.ts'
import { useChat } from '../../../components/live/channel/useMessages.ts'
import { useOpenShow, useRoom } from '../../../components/live/channel/useRoom.ts'
import { storage } from '../../../device/storage/storage'

/** Tells everybody that this person has come: once for each show and device, and again as long as nobody has heard it. */
export function useArrival() {
  const { liveId, isInPracticeMode } = useOpenShow()
  const isThere = useRoom(room => !!room.present) && !isInPracticeMode
  const { publishSystemMessage } = useChat()
  const [isLost, setIsLost] = useState(false)

  const tell = async () => {
    const wentOut = await publishSystemMessage('Just Joined', 'join')
    setIsLost(!wentOut)
    if (wentOut) await storage.set(keyOf(liveId), 'true')
  }
  const begin = useEffectEvent(tell)
  useEffect(() => {
    if (isThere) void storage.get(keyOf(liveId)).then(told => (told ? undefined : begin()))
  }, [isThere, liveId])
  useAskWhile(isLost, () => void tell())
}

const keyOf = (liveId: string) => `JOIN_LIVE__${liveId}`
