import type { Entities } from '../../domain/records/records.ts'
import { getUserIdByUsername } from '../backendOperations.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import { type Call, plainCall, type QueryConfig } from '../query.ts'
import type { One } from '../resources.ts'
import { mergeUsers, profilePictureOf, userRecord } from './userRecord.ts'

export const findUserId = (username: string): QueryConfig<string | undefined> => ({
  call: () => getUserIdByUsername({ username }),
  transform: ({ userId }: { userId?: string }) => userId,
  update: {},
})

/** A person's own read also tells what a list leaves open: how many follow, and that there is no picture. */
export const queryFetchUser = (call: Call): QueryConfig<Pick<Entities, 'users'>> => ({
  call,
  transform: ({ data, included }: One<'user'>) => {
    const related = normalizedIncluded(included)
    const entity = processJsonApiEntity(data)
    const record = userRecord(entity, related)
    const numberOfFollowers = record.publicData?.followers?.length ?? 0
    const user = { ...record, numberOfFollowers, profilePicture: profilePictureOf(entity, related) }
    return { users: { [user._id]: user } }
  },
  update: { users: mergeUsers },
})

export const fetchUserRecord = (client: MarketplaceClient, id: string) =>
  queryFetchUser(() =>
    client.users.show({
      id,
      include: ['profileImage'],
      'fields.image': ['variants.square-small', 'variants.square-small2x'],
    }),
  )

/** The mail that resets a forgotten password. */
export const queryResetPassword = (client: MarketplaceClient, email: string) =>
  plainCall(() => client.passwordReset.request({ email }))
