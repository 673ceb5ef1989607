import type { ListingPage } from '../../navigation/routes.ts'
import type { CardLayout } from './ListingCard.tsx'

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
export const ListingTile = (_: Props) => null
