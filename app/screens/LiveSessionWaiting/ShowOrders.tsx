import { Button } from '../../components/ui/Button.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectPaymentState } from '../../store/live/purchaseSelectors.ts'

/** After the show its host has plants to send, and whoever won one may still have to pay it: its last auction may yet end. */
export const ShowOrders = ({ liveId, isOwn }: { liveId: string; isOwn: boolean }) => {
  const hasOrders = useSelector(state => {
    const { hasBought, auctionId } = selectPaymentState(liveId)(state)
    return hasBought || auctionId !== undefined
  })
  if (!hasOrders && !isOwn) return null
  return (
    <Button noPadding width={240} title={t('screen:booking:MyBookingsLabel')} onPress={() => navigate('MyBookings')} />
  )
}
