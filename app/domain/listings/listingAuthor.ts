/*
 * Verification is read from the seller's record, but starter and international from the listing's
 * own metadata. Each of these flags falls back to false, and a missing author id to the empty
 * text.
 */
import type { Listing, User } from '../records/records.ts'

export type ListingAuthorInfo = ReturnType<typeof getAuthorInfo>

/** What a listing's page says of its seller. */
export const getAuthorInfo = (
  { authorId = '', metadata }: Partial<Pick<Listing, 'authorId' | 'metadata'>>,
  seller: Partial<User> = {},
) => ({
  authorId,
  firstName: seller.displayName,
  createdAt: seller.createdAt,
  profilePicture: seller.profilePicture,
  authorUsername: seller.metadata?.username,
  isVerified: seller.metadata?.verified ?? false,
  isStarter: metadata?.starter ?? false,
  isIntl: metadata?.international ?? false,
})
