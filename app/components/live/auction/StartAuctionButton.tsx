import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { Button, type ButtonProps } from '../../ui/Button.tsx'
import { useListings } from '../channel/ListingsProvider.tsx'
import { usePlantState } from '../store/usePlantState.ts'
import { usePlantPress } from '../usePlantPress.ts'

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
  const press = usePlantPress(() => startAuction(plant))
  return <Button secondary title={t('screen:live:StartAuction')} {...look} {...press} />
}
