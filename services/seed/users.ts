/*
 * Turns a hand-written table of people into put orders for user records. A `Person` holds what
 * differs between people, and `order` derives the rest, such as addresses, plan marks and card
 * ids. Followers are worked out from the `follows` lists, so a relation is written once and shows
 * on both sides. Usernames are the keys of the table and also make the ids, so renaming one means
 * changing each `follows` list that names it.
 */
import type { Data } from '../../app/domain/records/records.ts'
import { namedId } from '../ids.ts'
import { payoutAccount } from '../payments/payoutAccount.ts'
import { plans } from '../payments/plans.ts'
import type { Card, PayoutAccount } from '../records.ts'
import { addressAt } from './addresses.ts'
import type { PutOrder } from './put.ts'

const id = (name: string) => namedId('users', name)

/**
 * Built once when the module loads, so the sellers with an active account share this one object.
 */
const connected = payoutAccount('active')
const refused = payoutAccount('inactive')

interface Person {
  readonly name: readonly [first: string, last: string]
  readonly since: string
  readonly bio?: string
  /**
   * Goes before the country of the address; with neither, `order` takes `US`.
   */
  readonly country?: string
  /**
   * Gives an address only together with `phone`; one without the other leaves the person with
   * none.
   */
  readonly place?: string
  /**
   * Written for reading; `order` strips spaces, parentheses and hyphens and keeps the plus sign.
   */
  readonly phone?: string
  /**
   * The id is left out since `order` makes it from the username, as in `pm_iris`.
   */
  readonly card?: Omit<Card, 'id'>
  readonly genera?: readonly string[]
  readonly follows?: readonly string[]
  /**
   * Has to be a key of `plans`, because `order` reads the `marks` of that entry.
   */
  readonly plan?: string
  readonly payout?: PayoutAccount
  /**
   * Spread after the marks of the plan, so a key given here wins over one from there.
   */
  readonly metadata?: Data
  /** Without one the app shows initials. */
  readonly hasNoPhoto?: true
}

const visa = { brand: 'visa', last4: '4242' }

export const people: Readonly<Record<string, Person>> = {
  iris: {
    name: ['Iris', 'Bennett'],
    since: '-420d',
    place: 'place-brooklyn',
    phone: '+1 (202) 555-0143',
    card: visa,
    genera: ['monstera', 'anthurium'],
    follows: ['rowan'],
    // He has published two plants since she last looked.
    metadata: { badgesByUsers: { [id('rowan')]: 2 } },
  },
  noah: { name: ['Noah', 'Kim'], since: '-12d', hasNoPhoto: true },
  maple: {
    name: ['Maple', 'Tremblay'],
    since: '-200d',
    country: 'CA',
    place: 'place-toronto',
    phone: '+1 (416) 555-0118',
    genera: ['hoyas'],
    follows: ['rowan'],
  },
  plantlover: {
    name: ['Lou', 'Vale'],
    since: '-510d',
    card: visa,
    genera: ['philodendron', 'alocasia'],
    follows: ['rowan', 'holly'],
  },
  moss: { name: ['Moss', 'Turner'], since: '-380d', card: visa, genera: ['scindapsus'], follows: ['rowan', 'holly'] },
  reed: { name: ['Reed', 'Alvarez'], since: '-300d', genera: ['syngonium'], follows: ['rowan', 'sage'] },
  ivy: { name: ['Ivy', 'Chen'], since: '-260d', genera: ['anthurium'], follows: ['rowan', 'sage'] },
  clover: { name: ['Clover', 'Diaz'], since: '-90d', genera: ['monstera'], follows: ['rowan', 'holly'] },
  rowan: {
    name: ['Rowan', 'Hale'],
    since: '-900d',
    bio: 'Variegated aroids from a small greenhouse in Portland. Every plant ships rooted and well wrapped.',
    place: 'place-portland',
    phone: '+1 (503) 555-0162',
    genera: ['philodendron', 'monstera'],
    plan: 'premiumPlan',
    payout: connected,
    metadata: { starVouchNumberOfReviews: 3, starVouchTotalRating: 14 },
  },
  sage: {
    name: ['Sage', 'Whitfield'],
    since: '-640d',
    bio: 'Collector turned grower. I sell what I propagate on my own shelves.',
    place: 'place-miami',
    phone: '+1 (305) 555-0127',
    genera: ['hoyas'],
    follows: ['rowan'],
    payout: connected,
    metadata: { starVouchNumberOfReviews: 2, starVouchTotalRating: 9 },
  },
  fern: {
    name: ['Fern', 'Okafor'],
    since: '-450d',
    bio: 'Velvet leaves and hybrids from Austin, Texas.',
    place: 'place-austin',
    phone: '+1 (512) 555-0184',
    genera: ['anthurium'],
    follows: ['rowan'],
    plan: 'starterPlan',
    payout: connected,
  },
  linden: {
    name: ['Linden', 'Roy'],
    since: '-350d',
    bio: 'Tropical plants grown under glass in Vancouver, with export papers.',
    place: 'place-vancouver',
    phone: '+1 (604) 555-0139',
    genera: ['rhaphidophora'],
    plan: 'internationalSellerPlan',
    payout: connected,
  },
  basil: {
    name: ['Basil', 'Hart'],
    since: '-20d',
    place: 'place-brooklyn',
    phone: '+1 (718) 555-0150',
    genera: ['alocasia'],
  },
  clay: {
    name: ['Clay', 'Novak'],
    since: '-60d',
    place: 'place-austin',
    phone: '+1 (512) 555-0171',
    genera: ['syngonium'],
    payout: refused,
  },
  holly: {
    name: ['Holly', 'Price'],
    since: '-700d',
    bio: 'Live plant sales every week. Bring your questions.',
    place: 'place-miami',
    phone: '+1 (305) 555-0195',
    card: visa,
    genera: ['monstera', 'philodendron'],
    follows: ['rowan'],
    plan: 'premiumPlan',
    payout: connected,
    metadata: { canCreateLiveSession: true },
  },
}

/**
 * Reads the `follows` lists backwards: for `sage` it finds `reed` and `ivy` and returns their ids.
 * Someone whom nobody follows gets an empty list.
 */
const followersOf = (username: string) =>
  Object.entries(people).flatMap(([name, { follows }]) => (follows?.includes(username) ? [id(name)] : []))

/**
 * Optional parts are spread in only if their source is set, so a missing value leaves no key
 * behind; who has no photo gets an explicit `imageId: null`. An address alone does not make a
 * sender: `basil` has no payout and gets no `shippingAddressFrom`, while `clay` gets one even with
 * an inactive account.
 */
const order = ([username, person]: [string, Person]): PutOrder => {
  const { name, since, place, phone, plan } = person
  const address = place && phone ? addressAt(place, name.join(' '), phone) : undefined
  // The delivery address goes without `origin`, while `shippingAddressFrom` keeps the whole
  // address. The empty object lets this line work for people without an address; `delivery` is
  // then empty and not used.
  const { origin: _, ...delivery } = address ?? {}
  return {
    kind: 'user',
    id: username,
    values: {
      username,
      createdAt: since,
      firstName: name[0],
      lastName: name[1],
      ...(person.bio && { bio: person.bio }),
      ...(person.hasNoPhoto && { imageId: null }),
      publicData: {
        followed: (person.follows ?? []).map(id),
        followers: followersOf(username),
        likedListings: [],
        ...(person.card && { paymentMethodVerified: true }),
      },
      protectedData: {
        country: person.country ?? address?.country ?? 'US',
        ...(phone && { phoneNumber: phone.replace(/[ ()-]/g, '') }),
        ...(address && { address: delivery }),
        ...(address && person.payout && { shippingAddressFrom: address }),
      },
      privateData: {
        language: 'en',
        ...(person.genera && { genusesFollowed: person.genera }),
        ...(plan && { membershipPlanId: plan, stripeCustomerId: `cus_plan_${username}` }),
      },
      metadata: { ...(plan && plans[plan]!.marks), ...person.metadata },
      ...(person.payout && { payout: person.payout, bank: { last4: '6789', currency: 'usd' } }),
      ...(person.card && { customer: { card: { id: `pm_${username}`, ...person.card } } }),
    },
  }
}

export const userSeeds = (): PutOrder[] => Object.entries(people).map(order)
