import { useSelector } from 'react-redux'
import type { RootState } from '../../store/root.ts'
import { ReviewCard, type ReviewCardProps } from './ReviewCard.tsx'

export const ReviewCardContainer = ({ id, ...rest }: ReviewCardProps & { id: string }) => {
  const review = useSelector(({ entities }: RootState) => entities.reviews[id])
  const author = useSelector(({ entities }: RootState) => entities.users[review?.authorId ?? ''])
  return review && <ReviewCard {...rest} content={review.content} rating={review.rating} author={author} />
}
