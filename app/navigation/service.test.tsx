import { act, cleanup, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { comeTo } from '../components/live/channel/comeTo.ts'
import { openEditor } from '../components/selling/openEditor.ts'
import { checkVersionUpdate, saveInitialRoute } from '../store/app.ts'
import { authSucceeded } from '../store/session.ts'
import type { RouteName } from './routes.ts'
import {
  closePurchases,
  closeSignIn,
  fromHere,
  navigate,
  navigationRef,
  openOver,
  openRoomAnew,
  popToPopNavigation,
  push,
} from './service.ts'
import { openScreens, startApp } from './testing.tsx'

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}))
afterEach(cleanup)

type Call = readonly [name: RouteName, params?: Record<string, unknown>, isLink?: boolean]
const open = (...[name, params, isLink]: Call) => act(async () => (isLink ? openOver : navigate)(name, params))
const notify = (...[name, params]: Call) => act(async () => openOver(name, params, true))
const listing = (listingId: string) => ['Listing', { screen: 'Listing', params: { listingId } }] as const
const start = 'Main(Main(Explore(Home)))'

test.each<[does: string, calls: Call[], opened: string, params?: object]>([
  [
    'comes back to an open route with the new params',
    [listing('a'), ['FAQ'], listing('b')],
    `${start} Listing(Listing)`,
    { listingId: 'b' },
  ],
  [
    'comes back to an open screen within a stack',
    [listing('a'), ['Checkout'], listing('a')],
    `${start} Listing(Listing)`,
    { listingId: 'a' },
  ],
  ['finds a tab behind other screens', [['FAQ'], ['Membership'], ['Messages']], 'Main(Main(Messages(MyMessages)))'],
  ['leaves the editor for a screen of a tab', [['EditListingOnlyStep', { listingId: 'a' }], ['Home']], start],
  [
    'keeps the tabs beneath the editor',
    [['EditListingOnlyStep', { listingId: 'a' }]],
    `${start} CreateListingStack(EditListingOnlyStep)`,
    { listingId: 'a' },
  ],
  [
    'puts the first screen of a tab beneath another',
    [['Profile', { screen: 'MyListings' }]],
    'Main(Main(Profile(Menu MyListings)))',
  ],
  ['shows a tab what it has itself', [['Profile'], ['MyBookings']], 'Main(Main(Profile(Menu MyBookings)))'],
  ['opens over everything what the tab has not', [['MyBookings']], `${start} MyBookings`],
  [
    'takes the params of the first screen along',
    [['Add', { dontOpenCreateListingModalByDefault: true }]],
    'Main(Main(Add(Create)))',
    { dontOpenCreateListingModalByDefault: true },
  ],
  [
    'opens a search over the plant from which it was asked for',
    [['SearchListingsResults'], listing('a'), ['SearchListingsResults', { searchFilters: { pub_hybrid: 'yes' } }]],
    `${start} SearchListingsResults Listing(Listing) SearchListingsResults`,
    { searchFilters: { pub_hybrid: 'yes' } },
  ],
  [
    'keeps the results of a search while another one is typed',
    [['SearchListingsByText'], ['SearchListingsResults'], ['SearchListingsByText']],
    `${start} SearchListingsByText SearchListingsResults SearchListingsByText`,
  ],
  [
    'gives a search the place of the one before',
    [['SearchListingsByText'], ['SearchListingsResults'], ['SearchListingsByText'], ['SearchListingsResults']],
    `${start} SearchListingsByText SearchListingsResults`,
  ],
  [
    'opens what a link asks for over a person, though a plant lies open below',
    [listing('a'), ['ProfileModal', { userId: 'ann' }], [...listing('b'), true]],
    `${start} Listing(Listing) ProfileModal Listing(Listing)`,
    { listingId: 'b' },
  ],
  [
    'opens a chat over another, and brings one to the top that lies open',
    [
      ['Messenger', { txId: 'a' }, true],
      ['Messenger', { txId: 'b' }, true],
      [...listing('c'), true],
      ['Messenger', { txId: 'a' }, true],
    ],
    `${start} Messenger Listing(Listing) Messenger`,
    { txId: 'a' },
  ],
  [
    'opens the rates for an offer over the chat in which it is made, though a plant lies open below',
    [
      listing('a'),
      ['Messenger', { txId: 'b' }],
      ['MakeListingOffer', { listingId: 'a' }],
      ['Checkout', { listingId: 'a', isAuction: true }],
    ],
    `${start} Listing(Listing) Messenger MakeListingOffer Listing(Checkout)`,
    { listingId: 'a', isAuction: true },
  ],
  [
    'opens the bids for a plant over the show in which it is seen',
    [listing('a'), ['LiveSession', { liveId: 'b' }], ['LiveListingModal'], ['BidListing'], ['Checkout']],
    `${start} Listing(Listing) LiveSession LiveListingModal Listing(BidListing Checkout)`,
  ],
  [
    'takes a purchase up again where somebody is by now, and leaves its older steps',
    [listing('a'), ['Checkout', { listingId: 'a' }], ['Messenger', { txId: 'b' }], ['Checkout', { listingId: 'a' }]],
    `${start} Listing(Listing) Messenger Listing(Checkout)`,
  ],
  [
    'leads to cards and to an account from where they are asked for, though they lie open below',
    [['PaymentMethod'], ['SignInModal'], listing('a'), ['MakeListingOffer'], ['PaymentMethod'], ['SignInModal']],
    `${start} PaymentMethod SignInModal Listing(Listing MakeListingOffer) PaymentMethod SignInModal`,
  ],
  [
    'leads somebody back to the show that they host, over what they have opened since',
    [
      ['LiveSession', { liveId: 'a', isHost: true }],
      ['Messenger', { txId: 'b' }],
      ['LiveSession', { liveId: 'a' }, true],
    ],
    `${start} Messenger LiveSession`,
    { liveId: 'a', isHost: true },
  ],
  [
    'leads back from a person to the show from which they were opened',
    [
      ['LiveSession', { liveId: 'a', isHost: true }],
      ['ProfileModal', { userId: 'ann' }],
      ['LiveSession', { liveId: 'a' }],
    ],
    `${start} LiveSession`,
    { liveId: 'a', isHost: true },
  ],
  [
    'gives a show the place of the one before, and closes nothing else',
    [
      ['LiveSession', { liveId: 'a', isHost: true }],
      ['Messenger', { txId: 'b' }],
      ['LiveSession', { liveId: 'b' }, true],
      ['LiveSession', { liveId: 'c' }],
    ],
    `${start} Messenger LiveSession`,
    { liveId: 'c' },
  ],
  [
    'goes on air where somebody has practised',
    [
      ['LiveSession', { liveId: 'a', isHost: true, shouldKeepPracticeMode: true }],
      ['LiveSession', { liveId: 'a', isHost: true }],
    ],
    `${start} LiveSession`,
    { liveId: 'a', isHost: true },
  ],
  ['comes back to a tab that a link asks for', [['Profile'], ['FAQ'], ['Live', {}, true]], 'Main(Main(Live(Live)))'],
  [
    'keeps one checkout and one of each other page, whatever a link asks for',
    [['Membership'], listing('a'), ['Checkout'], [...listing('b'), true], ['Membership', {}, true]],
    `${start} Membership`,
  ],
  ['opens nothing that is no route', [['Nowhere' as never], ['toString' as never]], start],
])('%s', async (_, calls, opened, params) => {
  await startApp({ before: [authSucceeded()] })
  for (const call of calls) await open(...call)
  expect(openScreens()).toBe(opened)
  if (params) expect(navigationRef.getCurrentRoute()?.params).toEqual(params)
})

test('two quick taps open one screen, and a notification opens a screen anew', async () => {
  await startApp()
  // However busy the machine is, all taps are quick.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const key = () => navigationRef.getCurrentRoute()?.key
  const tap = () => openOver('ProfileModal', { userId: 'ann' }, true)
  await act(async () => [tap(), tap()])
  expect(openScreens()).toBe(`${start} ProfileModal`)
  const first = key()
  await notify('ProfileModal', { userId: 'ann' })
  expect(key()).toBe(first)
  await notify('ProfileModal', { userId: 'ben' })
  expect(openScreens()).toBe(`${start} ProfileModal`)
  expect(key()).not.toBe(first)
})

test('a host comes anew into the room that lies beneath the page on which they prepare its show', async () => {
  await startApp({ before: [authSucceeded()] })
  const key = () => navigationRef.getCurrentRoute()?.key
  await open('LiveSession', { liveId: 'a', isHost: true, shouldKeepPracticeMode: true })
  const practised = key()
  await notify('EditLiveSession', { liveId: 'a' })
  await act(async () => openRoomAnew({ liveId: 'a', isHost: false }))
  expect(openScreens()).toBe(`${start} EditLiveSession LiveSession`)
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ liveId: 'a', isHost: false })
  expect(key()).not.toBe(practised)
})

test('a host on air is asked before another show takes the place of theirs', async () => {
  await startApp({ before: [authSucceeded()] })
  const answer = (yesOrNo: string) => act(async () => screen.getByRole('button', { name: yesOrNo }).click())
  const openRoom = () => navigationRef.getCurrentRoute()?.params
  const own = { liveId: 'a', isHost: true }
  await open('LiveSession', own)
  const leave = comeTo('air a')
  onTestFinished(() => leave(() => {}))
  await open('LiveSession', { liveId: 'a' }, true)
  await open('LiveSession', { liveId: 'b' }, true)
  await answer('No')
  await act(async () => openRoomAnew({ liveId: 'b', isHost: true }))
  await answer('No')
  expect(openRoom()).toEqual(own)
  await open('LiveSession', { liveId: 'b' })
  await answer('Yes')
  expect(openRoom()).toEqual({ liveId: 'b' })
})

test('a plant opens on top of another, and a person on top of both', async () => {
  await startApp()
  const plant = (...taps: string[]) =>
    act(async () => taps.forEach(listingId => push('Listing', { screen: 'Listing', params: { listingId } })))
  await plant('a')
  await plant('b', 'b')
  await act(async () => push('ProfileModal', { userId: 'ann' }))
  await plant('a')
  const opened = `${start} Listing(Listing) Listing(Listing) ProfileModal Listing(Listing)`
  expect(openScreens()).toBe(opened)
  await plant('b')
  // Of two plants that lie on each other, a notification closes one.
  await notify(...listing('c'))
  expect(openScreens()).toBe(`${opened} Listing(Listing)`)
  await act(async () => [popToPopNavigation()])
  expect(openScreens()).toBe(start)
})

test('the editor lies on the plant that it changes, and another plant on that; quick taps open one', async () => {
  await startApp({ before: [authSucceeded()] })
  const edit = (...taps: string[]) => act(async () => taps.forEach(listingId => openEditor({ listingId })))
  await open(...listing('a'))
  await edit('a', 'a')
  await act(async () => push('Listing', { screen: 'Listing', params: { listingId: 'b' } }))
  await edit('b')
  const page = 'Listing(Listing) CreateListingStack(EditListingOnlyStep)'
  expect(openScreens()).toBe(`${start} ${page} ${page}`)
})

test('tasks open screens, and leave two nested stacks by going to the top twice', async () => {
  navigate('FAQ')
  const { dispatch } = await startApp({
    before: [authSucceeded()],
    watcher: ({ every }) => every(checkVersionUpdate, () => navigate('ListingMap')),
  })
  expect(openScreens()).toBe(start)
  await open(...listing('a'))
  await dispatch(checkVersionUpdate())
  expect(openScreens()).toBe(`${start} Listing(Listing ListingMap)`)
  await act(async () => popToPopNavigation())
  expect(openScreens()).toBe(`${start} Listing(Listing)`)
  await act(async () => popToPopNavigation())
  expect(openScreens()).toBe(start)
})

test('a purchase that is done closes with the page of its plant, also in a tab, and nothing else does', async () => {
  await startApp({ before: [authSucceeded()] })
  await open('Checkout', { listingId: 'a' })
  await open('EditListingOnlyStep', { listingId: 'c' })
  await open(...listing('b'))
  await open('Checkout', { listingId: 'b' })
  await open('Messenger', { txId: 'd' })
  const others = `CreateListingStack(EditListingOnlyStep) Listing(Listing Checkout) Messenger`
  expect(openScreens()).toBe(`Main(Main(Explore(Home Checkout))) ${others}`)
  await act(async () => closePurchases(['a'], 'a'))
  expect(openScreens()).toBe(`${start} ${others}`)
  await act(async () => closePurchases(['b'], 'b'))
  expect(openScreens()).toBe(`${start} CreateListingStack(EditListingOnlyStep) Messenger`)
})

test('what ends later leads on from where it began, unless the person has gone elsewhere', async () => {
  const openFaq = () => navigate('FAQ')
  const fromStart = [fromHere(openFaq), fromHere(openFaq)] as const
  const feed = saveInitialRoute({ screenNavigation: 'MyFeed', navigationParams: {} })
  await startApp({ before: [authSucceeded(), feed] })
  await act(async () => fromStart[0]())
  expect(openScreens()).toBe('Main(Main(MyFeed(MyFeed))) FAQ')

  const fromFaq = fromHere(openFaq)
  await open('Membership')
  await act(async () => [fromStart[1](), fromFaq()])
  expect(openScreens()).toBe('Main(Main(MyFeed(MyFeed))) FAQ Membership')
})

test('whoever is signed in leaves the screens to sign in and up, and no other', async () => {
  await startApp()
  for (const name of ['Membership', 'SignInModal', 'SignUpModal', 'TermsOfServices'] as const) await open(name)
  const terms = navigationRef.getCurrentRoute()?.key
  await act(async () => closeSignIn())
  expect(openScreens()).toBe(`${start} Membership TermsOfServices`)
  expect(navigationRef.getCurrentRoute()?.key).toBe(terms)

  await open('FAQ')
  await act(async () => closeSignIn())
  expect(openScreens()).toBe(`${start} Membership TermsOfServices FAQ`)
})
