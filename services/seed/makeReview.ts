import type { Data } from '../../app/domain/records/records.ts'
import { idOf, namedId } from '../ids.ts'
import type { Review } from '../records.ts'
import type { Services } from '../services.ts'

/** A test may name the two people. */
export const readReview = ({ author, subject, ...values }: Data): Data => ({
  ...values,
  ...(typeof author === 'string' && { authorId: idOf('users', author) }),
  ...(typeof subject === 'string' && { subjectId: idOf('users', subject) }),
})

/** A buyer's praise for a seller, with what else is said of it. */
export const makeReview = (id: string, values: Data, { clock }: Services): Review => ({
  id,
  type: 'ofProvider',
  authorId: namedId('users', 'iris'),
  subjectId: namedId('users', 'rowan'),
  rating: 5,
  content: 'A healthy plant, well packed.',
  createdAt: clock.iso(),
  ...values,
})
