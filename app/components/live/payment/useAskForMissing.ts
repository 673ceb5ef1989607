import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { onConnection } from '../../../device/lifecycle/connection'
import { useSelector } from '../../../store/hooks.ts'
import { selectShipping } from '../../../store/live/purchaseSelectors.ts'
import { needsSeen } from '../../../store/live/shipping.ts'
import { selectHostId, selectIsRoomAwaited } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useOpenWhenIdle } from '../../ui/sheets/SheetStage.tsx'
import { useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { useLivePaymentSettingsCheck } from '../useLivePaymentSettingsCheck.ts'
import { useOpenShipping } from './useOpenShipping.ts'

/**
 * Opens by itself what a viewer still has to fill in before they can bid or buy. Whoever closes it has answered, until
 * something is missing that was there.
 */
export function useAskForMissing(liveId: string, isWanted: boolean) {
  const dispatch = useDispatch()
  const sheets = useUserPaymentSettings()
  const { selectedRate, isMissingSettings } = useLivePaymentSettingsCheck(liveId)
  const { isRetrieved, areNeedsSeen = false } = useSelector(selectShipping(liveId))
  const hostId = useSelector(selectHostId(liveId))
  const myId = useSelector(selectCurrentUserId)
  // If it fails, what says so lies below the sheets.
  const isRoomAwaited = useSelector(selectIsRoomAwaited(liveId))

  const isOpen = sheets.settingsModal || sheets.shippingRatesModal || sheets.shippingAddressModal
  const isAsked = isMissingSettings && (areNeedsSeen || isOpen)
  useEffect(() => {
    if (isAsked !== areNeedsSeen) dispatch(needsSeen(liveId, isAsked))
  }, [dispatch, liveId, isAsked, areNeedsSeen])

  // Without a connection there are no rates to choose from.
  const [isConnected, setIsConnected] = useState(true)
  useEffect(() => onConnection(setIsConnected), [])
  const isKnown = isConnected && !isRoomAwaited && isRetrieved && hostId && myId && hostId !== myId
  const openShipping = useOpenShipping()
  useOpenWhenIdle(Boolean(isWanted && isKnown && isMissingSettings && !isAsked), () =>
    selectedRate ? sheets.openSettingsModal() : openShipping(),
  )
}
