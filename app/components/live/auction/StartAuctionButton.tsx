import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { BindingButton } from '../../ui/BindingButton.tsx'
import type { ButtonProps } from '../../ui/Button.tsx'
import { useListings } from '../channel/ListingsProvider.tsx'
import { usePlantState } from '../store/usePlantState.ts'
import { useSending } from '../useSending.ts'

interface Props extends ButtonProps {
  plant: LiveListingEvent
}

/** Starts the auction of the plant on screen, also once more where nobody has bid. */
export const StartAuctionButton = ({ plant, ...look }: Props) => {
  const { isAuction, auctionTimer = 0 } = plant
  const isFree = usePlantState(plant) === 'free'
  return isFree && isAuction && auctionTimer > 0 ? <Start plant={plant} {...look} /> : null
}

const Start = ({ plant, ...look }: Props) => {
  const { startAuction } = useListings()
  const press = useSending(() => startAuction(plant))
  return <BindingButton secondary title={t('screen:live:StartAuction')} {...look} {...press} />
}
