import { isGone } from '../../domain/records/entities.ts'
import { shallowMerge } from '../../domain/records/merge.ts'
import type { Data, Entities, MyUser, User } from '../../domain/records/records.ts'
import { getMyFollowed } from '../backendOperations.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import type { Call, QueryConfig } from '../query.ts'
import { queryText } from '../queryText.ts'
import type { Many, One } from '../resources.ts'
import type { Token } from '../tokenStore.ts'
import { savedCardOf } from './savedCard.ts'
import { mergeUsers, nameFields, profilePictureOf, userRecord } from './userRecord.ts'

const squares = ['variants.square-small', 'variants.square-small2x']

/** What every answer with the person's record includes: the merge lays it whole over the stored one. */
const whole = {
  include: ['profileImage', 'stripeAccount', 'stripeCustomer.defaultPaymentMethod'],
  'fields.image': squares,
}

function readMyUser({ data, included }: One<'user'>) {
  const related = normalizedIncluded(included)
  const entity = processJsonApiEntity(data)
  const { profile = {}, identityProviders: _providers, relationships, id, ...attributes } = entity
  const { followers, ...publicData } = profile.publicData ?? {}

  const myUser: MyUser = {
    ...attributes,
    ...profile,
    id,
    _id: id,
    publicData,
    numberOfFollowers: followers?.length ?? 0,
    profilePicture: profilePictureOf(entity, related),
    ...savedCardOf(related.stripeCustomer?.[relationships.stripeCustomer ?? ''], related),
    stripeCustomerId: relationships.stripeCustomer,
  }
  const { displayName, abbreviatedName, bio, metadata, profilePicture } = myUser
  const user: User = { displayName, abbreviatedName, bio, metadata, profilePicture, id, _id: id }
  return { myUser, users: { [id]: user } }
}

/** A read or write that answers with the signed-in person's record. */
export const queryMyUser = (call: Call): QueryConfig<Pick<Entities, 'myUser' | 'users'>> => ({
  call,
  transform: readMyUser,
  update: { myUser: shallowMerge, users: mergeUsers },
})

export const fetchMyUser = (client: MarketplaceClient) => queryMyUser(() => client.currentUser.show(whole))

/**
 * What changes without the person's doing: the counts of what waits for them, and what the marketplace says of them. It
 * is read again and again, while all their hearts would be much to carry.
 */
export const fetchMyNews = (client: MarketplaceClient): QueryConfig<Pick<Entities, 'myUser'>> => ({
  call: () => client.currentUser.show({ 'fields.currentUser': ['profile.privateData', 'profile.metadata'] }),
  // As the whole record is read: so the store knows which of two answers is newer, whatever they tell.
  transform: readMyUser,
  update: {
    myUser: (now, { privateData = now.privateData, metadata = now.metadata }) =>
      shallowMerge(now, { privateData, metadata }),
  },
})

type Change = 'updateProfile' | 'changeEmail' | 'changePassword'
/** A change that answers with the person's record. */
export const changeMyUser = (client: MarketplaceClient, change: Change, fields: object) => ({
  ...queryMyUser(() => client.currentUser[change](fields, { expand: true, ...whole })),
  changesMyUser: true,
})

/** Changed fields of the profile; its data objects are merged by their top-level keys. */
export const updateMyUser = (client: MarketplaceClient, changes: object) =>
  changeMyUser(client, 'updateProfile', changes)

function readStripeAccount({ data }: One<'stripeAccount'>) {
  const { stripeAccountData = {} } = processJsonApiEntity(data)
  const { charges_enabled: charges, payouts_enabled: payouts, capabilities = {}, default_currency } = stripeAccountData
  // An account that is still being looked at counts as valid.
  const isPending = capabilities.card_payments === 'pending' || capabilities.transfers === 'pending'
  const myUser: MyUser = {
    chargesEnabled: charges,
    payoutsEnabled: payouts,
    isStripeAccountNotValid: !((charges && payouts) || isPending),
    isKlarnaEnabled: capabilities.klarna_payments === 'active',
    defaultCurrency: default_currency,
  }
  return { myUser }
}

export const queryMyStripeAccount = (call: Call): QueryConfig<Pick<Entities, 'myUser'>> => ({
  call,
  transform: readStripeAccount,
  update: { myUser: shallowMerge },
})

function readUsers({ data = [], included }: Many<'user'>) {
  const related = normalizedIncluded(included)
  const users = data.map(resource => userRecord(processJsonApiEntity(resource), related))
  return {
    users: Object.fromEntries(users.map(user => [user._id, user])),
    usersIds: users.filter(user => !isGone(user)).map(user => user._id),
  }
}

export const queryFetchUsers = (call: Call): QueryConfig<{ users: Entities['users']; usersIds: string[] }> => ({
  call,
  transform: readUsers,
  update: { users: mergeUsers },
})

/** The people whom the signed-in person follows; `filter` and `sort` look at their public data. */
export function fetchMyFollowed(token: Token | null, filter: Data = {}, sort?: string) {
  const query = queryText({
    ...(sort && { sort }),
    ...filter,
    page: 1,
    per_page: 100,
    include: ['profileImage'],
    // Whoever is live now leads into their show.
    'fields.user': [...nameFields, 'profile.publicData.liveAt', 'profile.publicData.lastLiveId'],
    'fields.image': ['square-small', 'landscape-crop', 'landscape-crop2x', 'default'].map(name => `variants.${name}`),
  })
  return queryFetchUsers(() => getMyFollowed(query, token))
}
