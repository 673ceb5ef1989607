import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { t } from '../../../i18n/t.ts'
import { CongratulationSheet } from '../CongratulationSheet.tsx'

export const BuyingCongratulationSheet = () => {
  const { successModal, soldListing, closeSuccessModal } = useLive()
  const text = successModal
    ? t('screen:live:BuyingCongratulation', { title: soldListing?.listingTitle ?? '' })
    : undefined
  return <CongratulationSheet text={text} close={closeSuccessModal} />
}
