import { isGone } from '../../domain/records/entities.ts'
import type { User } from '../../domain/records/records.ts'
import { displayNameOf } from '../../i18n/displayNameOf.ts'
import { useSelector } from '../../store/hooks.ts'
import type { OrderProps } from './useOrder.ts'

/** Somebody as an order shows them. Whose account is closed has a name of ours and no page. */
const personOf = (user: User | undefined) => ({
  userId: isGone(user) ? undefined : user?._id,
  firstName: displayNameOf(user),
  profilePicture: isGone(user) ? undefined : user?.profilePicture,
})

export function useParties({ order: { providerId = '', customerId = '' }, role }: OrderProps) {
  const seller = personOf(useSelector(({ entities }) => entities.users[providerId]))
  const buyer = personOf(useSelector(({ entities }) => entities.users[customerId]))
  return { seller, buyer, other: role === 'provider' ? buyer : seller }
}
