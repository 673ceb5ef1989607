import { useSelector } from '../../store/hooks.ts'
import { ReviewCard, type ReviewCardProps } from './ReviewCard.tsx'

export const ReviewCardContainer = ({ id, ...rest }: ReviewCardProps & { id: string }) => {
  const review = useSelector(({ entities }) => entities.reviews[id])
  const author = useSelector(({ entities }) => entities.users[review?.authorId ?? ''])
  return review && <ReviewCard {...rest} content={review.content} rating={review.rating} author={author} />
}
