import type { Ids } from '../../store/paging.ts'

interface Props {
  reviewsIds: Ids
  /** Position of the review to bring into view. */
  anchorId?: number
  left?: boolean
  /** What stands above the reviews and scrolls with them. */
  header?: React.ReactElement
}

export const ReviewsList = (_: Props) => null
