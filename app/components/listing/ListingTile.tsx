import { useSelector } from 'react-redux'
import type { ListingPage } from '../../navigation/routes.ts'
import { push } from '../../navigation/service.ts'
import { selectTitle } from '../../store/listingSelectors.ts'
import { Tap } from '../Tap.tsx'
import { type CardLayout, ListingCard } from './ListingCard.tsx'

interface Props {
  id: string
  layout: CardLayout
  /** What the page of the plant is opened with, beside its id. */
  params?: ListingPage
  /** Leaves the heart out. */
  plain?: boolean
  /** Just before the page opens. */
  onPress?: () => void
}

/** A listing's card that opens its page, with the heart over its corner. */
export const ListingTile = ({ id, layout, params, onPress }: Props) => {
  const title = useSelector(selectTitle(id))
  const open = () => {
    onPress?.()
    push('Listing', { screen: 'Listing', params: { ...params, listingId: id, alreadyFetched: true } })
  }
  return (
    <Tap aria-label={title} onPress={open}>
      <ListingCard id={id} layout={layout} />
    </Tap>
  )
}
