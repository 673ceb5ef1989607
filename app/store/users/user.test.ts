/*
 * Checks how the `user` state follows its actions, where several requests overlap or one action
 * must leave much alone. `after` builds a state from a series of actions and `applied` carries a
 * given state further, so a test can compare before and after. The cases cover reading pages and
 * listings, saving a picture, leaving a form and failed sign-ups.
 */
import { describe, expect, it } from 'vitest'
import { setHasConsultedStripeWarning } from '../selling/payoutAccount.ts'
import { after, applied, initialState } from '../testState.ts'
import * as me from './currentUser.ts'
import * as user from './user.ts'

/**
 * One listing of two, so `hasNextPage` is true and the cursor 2 names the next page to ask for.
 */
const page = (id: string) => ({
  userId: id,
  listingsToView: [`${id}-l1`],
  numberOfItems: 2,
  reviewsIdsOfProvider: [`${id}-r`],
  reviewsIdsOfCustomer: [],
  hasNextPage: true,
  listingsEndCursor: 2,
})
const error = { message: 'no' }

describe("users' pages", () => {
  it('take their own answers, in whatever order these come', () => {
    // The second request is answered first; only the key `u2` may go, and `u1` still counts as
    // being read.
    const asked = after(user.fetchUser('u1'), user.fetchUser('u2'), user.userLoaded(page('u2')))
    expect(asked.user.isFetchingUser).toEqual({ u1: true })
    const { pages, isFetchingUser } = applied(asked, user.userLoaded(page('u1'))).user
    expect(isFetchingUser).toEqual({})
    expect([pages.u1?.listingsToView, pages.u2?.listingsToView]).toEqual([['u1-l1'], ['u2-l1']])
  })

  it('are found by the username of a shop link', () => {
    const asked = after(user.fetchUser(null, 'ann'))
    // With a null id the flag is kept under the username. The answer must therefore carry `ann` as
    // well as `u1`, or the flag would never be lifted.
    expect(asked.user.isFetchingUser).toEqual({ ann: true })
    const { idsByUsername, isFetchingUser } = applied(asked, user.userLoaded({ ...page('u1'), username: 'ann' })).user
    expect({ idsByUsername, isFetchingUser }).toEqual({ idsByUsername: { ann: 'u1' }, isFetchingUser: {} })
  })

  it('grow by further listings and keep their reviews', () => {
    // `u1-l1` comes a second time here, yet the expected list holds it once. The reviews are left
    // out, so those of the first page must survive.
    const more = {
      userId: 'u1',
      listingsToView: ['u1-l1', 'u1-l2'],
      numberOfItems: 2,
      hasNextPage: false,
      listingsEndCursor: 3,
    }
    const state = after(
      user.userLoaded(page('u1')),
      user.fetchUserListings({ userId: 'u1' }),
      user.userListingsLoaded(more),
    )
    expect(state.user.pages.u1).toEqual({
      listingsToView: ['u1-l1', 'u1-l2'],
      numberOfItems: 2,
      reviewsIdsOfProvider: ['u1-r'],
      reviewsIdsOfCustomer: [],
      hasNextPage: false,
      listingsEndCursor: 3,
    })
  })
})

it('a picture is on its way until its own save has ended', () => {
  const picture = { uri: 'file://leaf', fileName: 'leaf.png', contentType: 'image/png' }
  // `other` has no picture, so its end must not clear the flag that `withPicture` set; nor may
  // `resetState`, which touches only what forms show.
  const [withPicture, other] = [user.updateUser({}, picture), user.updateUser()]
  const sent = after(withPicture, other, user.userUpdated(other), user.resetState())
  expect(sent.user.isSavingPicture).toBe(true)
  for (const end of [user.userUpdated(withPicture), user.userUpdateFailed(error, withPicture)])
    expect(applied(sent, end).user.isSavingPicture).toBe(false)
})

it('leaving the account form ends what forms show, and keeps counts, lists, pages and their loads', () => {
  const loaded = after(
    user.userLoaded(page('u1')),
    me.currentUserLoaded({ numberOfListingsPublished: 3, numberOfReviews: 4 }),
    me.followedUsersLoaded('followedUsersInLiveToView', ['u2']),
    setHasConsultedStripeWarning(),
  )
  const loading = applied(loaded, user.fetchUser('u2'), user.fetchUserListings({ userId: 'u1' }))
  const busy = applied(
    loading,
    user.userUpdateFailed(error, user.updateUser()),
    me.paymentMethodAttached(me.attachPaymentMethod('card')),
  )
  // The expected state is the one before the failed save and the attached card, with two
  // exceptions: `submissions` stays as `busy` has it, and the `result` of `myUser` becomes null.
  const { myUser, submissions } = { ...loading, submissions: busy.submissions }
  expect(applied(busy, user.resetState())).toEqual({ ...loading, submissions, myUser: { ...myUser, result: null } })
})

// Empty payloads will do, since the reducer looks only at which request was made.
it.each([
  ['e-mail', user.createUser({} as never), { error }],
  ['Facebook', user.createUserWithFB({} as never), { fbError: error }],
  ['Apple', user.createUserWithApple({} as never), { appleError: error }],
])('a failed sign-up by %s shows in its own form only, until the next try', (_, request, why) => {
  const failed = after(request, user.userCreationFailed(why))
  // Starting from the initial state shows that the two other errors stay null and that no loading
  // flag is left on.
  expect(failed.user).toEqual({ ...initialState.user, ...why, result: 'failure' })
  expect(applied(failed, request).user).toMatchObject({ error: null, fbError: null, appleError: null, result: null })
})
