import { ListingsProvider } from '../../components/live/channel/ListingsProvider.tsx'
import { SupabaseAdminProvider } from '../../components/live/channel/SupabaseProvider.tsx'
import { useSpeaker } from '../../components/live/channel/useSpeaker.ts'
import { OwnShow } from '../../components/live/OwnShow.tsx'
import { BelowSheets, SheetStage } from '../../components/ui/sheets/SheetStage.tsx'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { HostPaymentSettingsProvider } from './HostPaymentSettingsProvider.tsx'
import { HostPaymentSettingsSheet } from './HostPaymentSettingsSheet.tsx'
import { HostShippingAddressSheet } from './HostShippingAddressSheet.tsx'
import { PlantEditorProvider } from './plants/PlantEditorProvider.tsx'
import { PlantEditorSheet } from './plants/PlantEditorSheet.tsx'
import { Preparation } from './Preparation.tsx'
import { PreparationWaiting } from './PreparationWaiting.tsx'

/** Where a host prepares a show: its plants, its moderators, and all that is asked before it goes on air. */
export const EditLiveSessionScreen = ({ route }: { route: { params?: RouteParams['EditLiveSession'] } }) => {
  const { liveId = '' } = route.params ?? {}
  const { userId } = useSpeaker()
  return (
    <OwnShow
      key={liveId}
      liveId={liveId}
      title={t('screen:live:EditLiveSessionTitle')}
      waiting={<PreparationWaiting />}
    >
      {() => (
        <SupabaseAdminProvider liveId={liveId} myUserId={userId}>
          <ListingsProvider>
            <HostPaymentSettingsProvider liveId={liveId}>
              <SheetStage>
                <PlantEditorProvider>
                  <BelowSheets>
                    <Preparation liveId={liveId} />
                  </BelowSheets>
                  <PlantEditorSheet />
                </PlantEditorProvider>
                <HostPaymentSettingsSheet />
                <HostShippingAddressSheet />
              </SheetStage>
            </HostPaymentSettingsProvider>
          </ListingsProvider>
        </SupabaseAdminProvider>
      )}
    </OwnShow>
  )
}
