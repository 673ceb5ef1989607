import { mergeRecords } from '../../domain/records/entities.ts'
import type { User } from '../../domain/records/records.ts'
import type { Entity, Included } from '../resources.ts'

/**
 * What says who somebody is, beside what they wrote or trade. Their whole record names every plant with their heart and
 * everybody who follows them.
 */
export const nameFields = [
  'createdAt',
  'banned',
  'deleted',
  ...['displayName', 'abbreviatedName', 'metadata'].map(field => `profile.${field}`),
]

/** The address of the small square picture that goes with a person's name. */
export const profilePictureOf = ({ relationships: { profileImage = '' } }: Entity<'user'>, { image }: Included) =>
  image?.[profileImage]?.variants?.['square-small']?.url

/** The public record of a person: the profile's fields at the top. What the answer did not carry is absent. */
export function userRecord(user: Entity<'user'>, included: Included): User {
  const profilePicture = profilePictureOf(user, included)
  return {
    ...user.profile,
    ...('createdAt' in user && { createdAt: user.createdAt }),
    ...('banned' in user && { banned: user.banned }),
    ...('deleted' in user && { deleted: user.deleted }),
    ...(profilePicture && { profilePicture }),
    _id: user.id,
    id: user.id,
  }
}

export const usersIn = (included: Included): Record<string, User> =>
  Object.fromEntries(Object.values(included.user ?? {}).map(user => [user.id, userRecord(user, included)]))

/** How every answer that names people takes its place in the store. */
export const mergeUsers = mergeRecords<User, User>
