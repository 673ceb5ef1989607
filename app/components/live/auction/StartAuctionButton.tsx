import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { editRoute } from '../../../store/live/plantForms.ts'
import { selectSubmission } from '../../../store/submissions.ts'
import { BindingButton } from '../../ui/BindingButton.tsx'
import type { ButtonProps } from '../../ui/Button.tsx'
import { useListings } from '../channel/ListingsProvider.tsx'
import { useOpenShow } from '../channel/useRoom.ts'
import { usePlantState } from '../store/usePlantState.ts'
import { useSending } from '../useSending.ts'

interface Props extends ButtonProps {
  plant: LiveListingEvent
}

/** Starts the auction of the plant on screen, also once more where nobody has bid. */
export const StartAuctionButton = ({ plant, ...look }: Props) => {
  const { isAuction, auctionTimer = 0 } = plant
  const isFree = usePlantState(plant) === 'free'
  // Its price would change under those who bid.
  const { isLoading: isEdited } = useSelector(selectSubmission(editRoute(useOpenShow().liveId, plant.listingId)))
  return isFree && isAuction && auctionTimer > 0 ? <Start plant={plant} {...look} disabled={isEdited} /> : null
}

const Start = ({ plant, ...look }: Props) => {
  const { startAuction } = useListings()
  const press = useSending(() => startAuction(plant))
  return <BindingButton secondary title={t('screen:live:StartAuction')} {...look} {...press} />
}
