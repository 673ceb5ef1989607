import { LiveErrorSheet } from '../../../components/live/payment/LiveErrorSheet.tsx'
import { LivePaymentSettingsSheet } from '../../../components/live/payment/LivePaymentSettingsSheet.tsx'
import { LiveShippingAddressSheet } from '../../../components/live/payment/LiveShippingAddressSheet.tsx'
import { LiveShippingCostSheet } from '../../../components/live/payment/LiveShippingCostSheet.tsx'
import { LiveShippingRatesSheet } from '../../../components/live/payment/LiveShippingRatesSheet.tsx'
import { LiveStoreSheet } from '../../../components/live/store/LiveStoreSheet.tsx'
import { JoinVideoInvitationSheet } from '../video/JoinVideoInvitationSheet.tsx'
import { VideoActionsSheet } from '../video/VideoActionsSheet.tsx'
import { LiveAudienceSheet } from '../people/LiveAudienceSheet.tsx'
import { UserMenuSheet } from '../people/UserMenuSheet.tsx'
import { AuctionCongratulationSheet } from './AuctionCongratulationSheet.tsx'
import { BuyingCongratulationSheet } from './BuyingCongratulationSheet.tsx'
import { CustomBidSheet } from './CustomBidSheet.tsx'
import { LiveNoteSheet } from './LiveNoteSheet.tsx'

/** What opens over a viewer's room. */
export const ViewerSheets = ({ liveId }: { liveId: string }) => (
  <>
    <LiveStoreSheet liveId={liveId} />
    <CustomBidSheet />
    <LivePaymentSettingsSheet liveId={liveId} />
    <LiveShippingRatesSheet liveId={liveId} />
    <LiveShippingAddressSheet liveId={liveId} />
    <LiveShippingCostSheet liveId={liveId} />
    <LiveErrorSheet liveId={liveId} />
    <JoinVideoInvitationSheet />
    <VideoActionsSheet />
    <LiveAudienceSheet />
    <UserMenuSheet />
    <LiveNoteSheet />
    <BuyingCongratulationSheet />
    <AuctionCongratulationSheet />
  </>
)
