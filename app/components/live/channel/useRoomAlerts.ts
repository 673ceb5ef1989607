import { useEffect, useRef } from 'react'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLiveCanContainVulgarLanguage } from '../../../store/live/showSelectors.ts'
import { useClaim } from './useClaim.ts'
import { useIsModerator } from './useModeration.ts'
import { useOpenShow } from './useRoom.ts'

const tell = (title: string, message?: string) =>
  showAlert({ title, message, buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }] })

/** What people are told about the show and their own part in it. */
export function useRoomAlerts() {
  const { liveId, isHost } = useOpenShow()
  const isExplicit = useSelector(selectLiveCanContainVulgarLanguage(liveId)) && !isHost
  useEffect(() => {
    if (isExplicit) tell(t('screen:live:ContainVulgarLanguageTitle'), t('screen:live:ContainVulgarLanguageDescription'))
  }, [isExplicit])

  // Everybody sees who moderates.
  useClaim(({ action }) => action.endsWith('-moderator'))
  const isModerator = useIsModerator()
  const isKnown = useSelector(({ entities }) => !!entities.listings[liveId])
  const before = useRef<boolean>(undefined)
  useEffect(() => {
    if (!isKnown || before.current === isModerator) return
    if (before.current === undefined) {
      if (isModerator) tell(t('screen:live:ModeratorStatus'))
    } else tell(t(isModerator ? 'screen:live:ModeratorAdded' : 'screen:live:ModeratorRemoved'))
    before.current = isModerator
  }, [isKnown, isModerator])
}
