import type { Call } from '../http/router.ts'
import type { User } from '../records.ts'
import { namedId } from '../ids.ts'
import type { Resource } from './document.ts'
import { imageResource } from './images.ts'

/** What a resource needs to find its relations, to name addresses and to know who looks. */
export type Around = Pick<Call, 'services' | 'origin' | 'session'>

const initials = ({ firstName, lastName }: User) => `${firstName.slice(0, 1)}${lastName.slice(0, 1)}`.toUpperCase()

export const displayNameOf = (user: User) =>
  user.displayName ?? [user.firstName, user.lastName.slice(0, 1)].filter(Boolean).join(' ')

const publicProfile = (user: User) => ({
  displayName: displayNameOf(user),
  abbreviatedName: initials(user),
  bio: user.bio ?? null,
  publicData: user.publicData,
  metadata: user.metadata,
})

const profileImage =
  (user: User, { services, origin }: Around) =>
  () => {
    const image = user.imageId ? services.store.get('images', user.imageId) : undefined
    return image && imageResource(image, origin)
  }

/** Of a closed account only the fact is told. */
export const userResource = (user: User, around: Around): Resource => ({
  id: user.id,
  type: 'user',
  attributes: () => ({
    banned: user.closed === 'banned',
    deleted: user.closed === 'deleted',
    ...(!user.closed && { createdAt: new Date(user.createdAt), profile: publicProfile(user) }),
  }),
  relations: user.closed ? {} : { profileImage: profileImage(user, around) },
})

/** A relation to somebody, who may be gone. */
export const person = (id: string, around: Around) => () => {
  const user = around.services.store.get('users', id)
  return user && userResource(user, around)
}

export const payoutResource = (user: User): Resource | undefined =>
  user.payout && {
    id: namedId('payout', user.id),
    type: 'stripeAccount',
    attributes: () => ({ stripeAccountId: `acct_${user.id.slice(0, 8)}`, stripeAccountData: user.payout }),
  }

export const customerResource = (user: User): Resource | undefined => {
  const card = user.customer?.card
  return (
    user.customer && {
      id: namedId('customer', user.id),
      type: 'stripeCustomer',
      attributes: () => ({ stripeCustomerId: `cus_${user.id.slice(0, 8)}` }),
      relations: {
        defaultPaymentMethod: () =>
          card && {
            id: namedId('card', card.id),
            type: 'stripePaymentMethod',
            attributes: () => ({
              stripePaymentMethodId: card.id,
              card: { brand: card.brand, last4Digits: card.last4 },
            }),
          },
      },
    }
  )
}

/** The signed-in person, who sees all of the own profile. */
export const currentUserResource = (user: User, around: Around): Resource => ({
  id: user.id,
  type: 'currentUser',
  attributes: () => ({
    banned: false,
    deleted: false,
    email: user.email,
    emailVerified: user.emailVerified,
    pendingEmail: null,
    createdAt: new Date(user.createdAt),
    identityProviders: [],
    stripeConnected: user.payout !== undefined,
    profile: {
      ...publicProfile(user),
      firstName: user.firstName,
      lastName: user.lastName,
      protectedData: user.protectedData,
      privateData: user.privateData,
    },
  }),
  relations: {
    profileImage: profileImage(user, around),
    stripeAccount: () => payoutResource(user),
    stripeCustomer: () => customerResource(user),
  },
})
