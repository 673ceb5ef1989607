import { afterEach, expect, test, vi } from 'vitest'

const shop = 'https://www.plants.test'
vi.mock('../settings.ts', () => ({
  settings: { webBaseUrl: 'https://www.plants.test', shortLinkDomain: 'https://go.plants.test' },
}))
vi.mock('./service.ts', () => ({
  navigate: vi.fn(),
  fromHere: (go: unknown) => go,
  whenReady: (open: () => void) => open(),
}))
vi.mock('../device/alert', () => ({ showAlert: vi.fn() }))

const { getLinkNavigationParams, getNotificationNavigationParams, handleLinkAction } = await import('./links.ts')
const { navigate } = await import('./service.ts')
const { showAlert } = await import('../device/alert')

const to = (screenNavigation: string, navigationParams: object = {}) => ({ screenNavigation, navigationParams })
const listing = (params: object) => to('Listing', { screen: 'Listing', params })

test.each([
  [`${shop}/l/a-plant/42`, listing({ listingId: '42' })],
  [`${shop}/l/`, listing({})],
  [`${shop}/l/constructor`, listing({})],
  ['https://plants.test/l/42', listing({ listingId: '42' })],
  ['www.plants.test/l/42', listing({ listingId: '42' })],
  ['fernquill.me://l/42', listing({ listingId: '42' })],
  [`${shop}/live/7?type=preview`, to('LiveSessionWaiting', { liveId: '7' })],
  [`${shop}/live/7?type=other`, to('LiveSession', { liveId: '7' })],
  [`${shop}/lives`, to('Live')],
  [`${shop}/u/ann/plants`, to('ProfileModal', { userId: 'ann' })],
  [`${shop}/shop/ann%20b`, to('ProfileModal', { username: 'ann b' })],
  [`${shop}/shop/100%`, to('ProfileModal', { username: '100%' })],
  [`${shop}/membership`, to('Membership')],
  [`${shop}/marketplace`, to('SearchListingsResults', { searchFilters: {} })],
  [
    `${shop}/marketplace?keywords=pink+princess&page=7&displayValues=x&pub_genus=hoya&pub_genus=ficus?x=1`,
    to('SearchListingsResults', { searchFilters: { keywords: 'pink princess', pub_genus: ['hoya', 'ficus'] } }),
  ],
  [shop, null],
  [`${shop}/constructor/1`, null],
  ['https://elsewhere.test/l/42', null],
  ['https://www.plants.test@elsewhere.test/l/42', null],
  ['//elsewhere.test/l/42', null],
  ['javascript:alert(1)//l/42', null],
  ['http://[', null],
  ['', null],
])('the link %s', (url, target) => expect(getLinkNavigationParams({ url })).toEqual(target))

const json = JSON.stringify
test.each([
  [{ screenNavigation: 'Listing', screen: 'FAQ' }, to('Listing')],
  [
    { screenNavigation: 'LiveSessionWaiting', navigationParams: json({ liveId: '7' }) },
    to('LiveSessionWaiting', { liveId: '7' }),
  ],
  [{ screen: 'Wishlist' }, to('MyWishList')],
  [{ screen: 'Catalog' }, to('SearchListingsByText', { openCatalog: true })],
  [{ screen: 'Sell' }, to('Add', { screen: 'Create' })],
  [{ screen: 'MyListings' }, to('Add', { screen: 'Create', params: { dontOpenCreateListingModalByDefault: true } })],
  [{ screen: 'UserProfile', userId: 'ann' }, to('ProfileModal', { userId: 'ann' })],
  [{ screen: 'UserProfile' }, null],
  [{ screen: 'SearchListingsResults', url: `${shop}/lives` }, to('Live')],
  [{ screen: 'SearchListingsResults' }, null],
  [{ screen: 'Nowhere' }, {}],
  [undefined, {}],

  // What nobody but the app itself may ask for.
  [{ screenNavigation: 'Nowhere', screen: 'FAQ' }, {}],
  [{ screenNavigation: 'toString' }, {}],
  [{ screenNavigation: 'FAQ', navigationParams: '{not json' }, to('FAQ')],
  [{ screenNavigation: 'FAQ', navigationParams: '[1]' }, to('FAQ')],
  [{ screenNavigation: 'FAQ', navigationParams: '['.repeat(100_000) }, to('FAQ')],
  [
    { screenNavigation: 'LiveSession', navigationParams: json({ liveId: '7', isHost: true, openPhotoMode: true }) },
    to('LiveSession', { liveId: '7' }),
  ],

  // Whatever a screen knows, if it is of the right kind, also for one within another.
  [
    {
      screenNavigation: 'Reviews',
      navigationParams: json({ reviewsIds: ['a', null, 'toString'], anchorId: '1', left: true, of: 'ann' }),
    },
    to('Reviews', { reviewsIds: ['a'], left: true }),
  ],
  [
    {
      screenNavigation: 'Main',
      navigationParams: json({
        screen: 'Main',
        state: { routes: [] },
        params: {
          screen: 'Messages',
          params: { screen: 'MyMessages', params: { defaultAs: 'PROVIDER', isNewSearch: 1 } },
        },
      }),
    },
    to('Main', {
      screen: 'Main',
      params: { screen: 'Messages', params: { screen: 'MyMessages', params: { defaultAs: 'PROVIDER' } } },
    }),
  ],
  [
    { screenNavigation: 'Listing', navigationParams: json({ listingId: '42', bookingId: '7', canBuyAuction: true }) },
    to('Listing', { listingId: '42', bookingId: '7', canBuyAuction: true }),
  ],
  [
    {
      screenNavigation: 'MakeListingOffer',
      navigationParams: json({ price: { amount: 1.5 }, transitionRole: 'host' }),
    },
    to('MakeListingOffer'),
  ],
  [
    {
      screenNavigation: 'SearchListingsResults',
      navigationParams: json({
        searchFilters: {
          keywords: {},
          price: 5,
          pub_genus: ['hoya', {}],
          meta_verified: true,
          page: 7,
          displayValues: 1,
        },
      }),
    },
    to('SearchListingsResults', { searchFilters: { price: '5', pub_genus: ['hoya'], meta_verified: 'true' } }),
  ],
])('the notification %j', (data, target) => expect(getNotificationNavigationParams(data)).toEqual(target))

afterEach(() => vi.unstubAllGlobals())

test('a card opens a screen for a short link, and hands any other link on', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ url: `${shop}/u/ann` }))
  const browse = vi.fn()

  await handleLinkAction('https://news.test/', false, browse)
  expect(browse).toHaveBeenCalledWith('https://news.test/')
  expect(navigate).not.toHaveBeenCalled()

  await handleLinkAction('https://go.plants.test/x', true, browse)
  expect(navigate).toHaveBeenCalledWith('ProfileModal', { userId: 'ann' })

  // A link that cannot be followed says so, and can be tried again.
  vi.stubGlobal('fetch', async () => Response.error())
  await handleLinkAction('https://go.plants.test/x', true, browse)
  expect(navigate).toHaveBeenCalledTimes(1)
  expect(browse).toHaveBeenCalledTimes(1)
  vi.stubGlobal('fetch', async () => Response.json({ url: `${shop}/lives` }))
  const { buttons } = vi.mocked(showAlert).mock.lastCall![0]
  await buttons.find(({ text }) => text === 'Try again')?.onPress?.()
  expect(navigate).toHaveBeenLastCalledWith('Live', {})
})
