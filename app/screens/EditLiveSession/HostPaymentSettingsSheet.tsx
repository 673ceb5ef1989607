import { useState } from 'react'
import { useTutorial } from '../../components/live/useTutorial.ts'
import { ScreenSheet } from '../../components/ui/sheets/ScreenSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { useOpenWhenIdle } from '../../components/ui/sheets/SheetStage.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsLoadingMyUserFetch } from '../../store/users/currentUserSelectors.ts'
import { useHostPaymentSettings } from './HostPaymentSettingsProvider.tsx'
import { HostSettings } from './payment/HostSettings.tsx'

/** What a host needs before they can sell in a show. It opens by itself where that is missing; closing it is an answer. */
export const HostPaymentSettingsSheet = () => {
  const { readiness, needToFillInfo, settingsModal, openSettingsModal, closeSettingsModal } = useHostPaymentSettings()
  const [wasAsked, setWasAsked] = useState(false)
  if (wasAsked && !needToFillInfo) setWasAsked(false)
  // Another device may have completed it: nobody is asked before that is known.
  const isReading = useSelector(selectIsLoadingMyUserFetch)
  useOpenWhenIdle(needToFillInfo && !wasAsked && !isReading, () => {
    setWasAsked(true)
    openSettingsModal()
  })
  useTutorial('show_edit_live_session_tutorial', readiness !== 'unknown' && !needToFillInfo)
  const title = t('screen:live:ScheduleNewLivePaymentInfoTitle')
  return (
    <ScreenSheet
      isFitted
      aria-label={title}
      isOpen={settingsModal}
      close={closeSettingsModal}
      bar={<SheetBar title={title} onClose={closeSettingsModal} />}
    >
      <HostSettings />
    </ScreenSheet>
  )
}
