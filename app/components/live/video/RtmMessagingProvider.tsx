import { useEffect, useMemo, useState } from 'react'
import { createMessagingClient, type TextMessage } from '../../../device/live/messaging'
import { callMessageText, type MuteRequest, readCallMessage } from '../../../domain/live/callMessages.ts'
import { RtmContext } from './RtmContext.ts'

interface Props {
  channel: string
  localUid: number
  /** Whoever only watches has nothing to mute, and would be greeted by everybody. */
  isOnStage: boolean
  children: React.ReactNode
}

/** What is lost here is missed by nobody: the call goes on without. */
const ignore = () => {}

export const RtmMessagingProvider = ({ channel, localUid, isOnStage, children }: Props) => {
  const [client] = useState(createMessagingClient)
  const [uidMap, setUidMap] = useState<Readonly<Record<number, string>>>({})
  const [request, setRequest] = useState<MuteRequest>()

  useEffect(() => {
    if (!isOnStage) return
    const own = { text: callMessageText({ messageType: 'UserData', rtcId: localUid }) }
    const hear = ({ text }: TextMessage, peerId: string) => {
      const message = readCallMessage(text)
      if (message?.messageType === 'UserData') setUidMap(now => ({ ...now, [message.rtcId]: peerId }))
      else if (message?.rtcId === localUid) setRequest(message)
    }
    client.addListener('MessageReceived', hear)
    client.addListener('ChannelMessageReceived', (message, { userId }) => hear(message, userId))
    client.addListener(
      'ChannelMemberJoined',
      ({ userId }) => void client.sendMessageToPeerV2(userId, own).catch(ignore),
    )
    client.addListener('ConnectionStateChanged', isConnected => {
      if (isConnected) client.sendMessage(own).catch(ignore)
    })
    void client.loginV2(String(localUid))
    client.joinChannel(channel).catch(ignore)
    return () => {
      client.removeAllListeners()
      void client.leaveChannel()
      setRequest(undefined)
    }
  }, [client, channel, localUid, isOnStage])

  const value = useMemo(
    () => ({
      uidMap,
      request,
      endRequest: () => setRequest(undefined),
      sendMuteRequest(asked: Omit<MuteRequest, 'messageType'>) {
        const peerId = uidMap[asked.rtcId]
        const text = callMessageText({ ...asked, messageType: 'MuteRequest' })
        if (peerId) client.sendMessageToPeerV2(peerId, { text }).catch(ignore)
      },
    }),
    [client, uidMap, request],
  )
  return <RtmContext value={value}>{children}</RtmContext>
}
