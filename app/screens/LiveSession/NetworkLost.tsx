import { useState, useSyncExternalStore } from 'react'
import { isConnected, onConnection } from '../../device/lifecycle/connection'
import { t } from '../../i18n/t.ts'
import { RoomNotice } from './RoomNotice.tsx'

/** A room without a network looks as if nobody spoke: it says so until the network is back, or somebody has read it. */
export const NetworkLost = () => {
  const isThere = useSyncExternalStore(onConnection, isConnected)
  const [isRead, setIsRead] = useState(false)
  if (isThere && isRead) setIsRead(false)

  const close = () => setIsRead(true)
  return !isThere && !isRead && <RoomNotice text={t('screen:user:NetworkLost')} action="OK" onPress={close} />
}
