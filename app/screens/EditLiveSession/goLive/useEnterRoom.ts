import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { usePresence } from '../../../components/live/channel/usePresence.ts'
import { mayUse } from '../../../components/live/video/mayUse.ts'
import { askFirst } from '../../../components/ui/sheets/askFirst.ts'
import { t } from '../../../i18n/t.ts'
import { fromHere, navigate } from '../../../navigation/service.ts'
import { enterAsHost, type WayIn } from '../../../store/live/goLive.ts'
import { useHostPaymentSettings } from '../HostPaymentSettingsProvider.tsx'
import { offerToWatch, tellFailure, tellGone, tellTooEarly } from './alerts.ts'

interface Entry {
  readonly liveId: string
  readonly isPractice?: boolean
  /** Opens the room. */
  readonly open: () => void
}

/** The way of a host into the room of their show, past all that is asked before; meanwhile `isAsking`. */
export function useEnterRoom({ liveId, isPractice = false, open }: Entry) {
  const dispatch = useDispatch()
  const { hostJoined, hasHost } = usePresence()
  const { openSettingsModal } = useHostPaymentSettings()
  const [isAsking, setIsAsking] = useState(false)

  /** Whoever is to be heard and seen says first whether they may be. */
  const withDevices = async (go: () => void) => {
    const goFromHere = fromHere(go)
    if (await mayUse('video', 'audio')) goFromHere()
  }
  const meet = (way: WayIn) => {
    switch (way.kind) {
      case 'tooEarly':
        return tellTooEarly(way.opensAt)
      case 'onOtherDevice':
        return offerToWatch(liveId)
      case 'incomplete':
        return withDevices(openSettingsModal)
      case 'unverified':
        return withDevices(() => navigate('StripeAccountNotVerified', { isLive: true }))
      case 'ready':
        return withDevices(open)
      case 'gone':
        return tellGone()
      case 'finished':
        return askFirst({ title: t('screen:live:GoLiveAgain') }, () => ask(true))
      default:
        return tellFailure(enter)
    }
  }
  const ask = (isAgain: boolean) => {
    const meetHere = fromHere(meet)
    const tell = (way: WayIn) => {
      setIsAsking(false)
      meetHere(way)
    }
    setIsAsking(true)
    dispatch(enterAsHost(liveId, { isPractice, hasHostLeft: hostJoined && !hasHost, isAgain, tell }))
  }
  const enter = () => ask(false)
  return { enter, isAsking }
}
