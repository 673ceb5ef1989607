/*
 * These browser tests follow the hearts that put plants among one's favourites, and the page that
 * lists them. A press is checked twice: isLiked looks at the switch, which changes at once, and
 * likes reads the stored record, which follows later and is therefore mostly polled. Between the
 * two the tests put lost, refused or held answers, a missing connection or a sign-in. The stored
 * list is ordered from the oldest like to the latest, while the page of favourites shows the
 * latest first.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test, tryAgain } from '../app.ts'
import { typeAccount } from '../byHand.ts'

const save = '/services/marketplace/v1/api/current_user/update_profile'
const hearts = (page: Page) => page.getByRole('switch', { name: 'My Favorites' })
/**
 * The attribute holds text, so the boolean is compared as "true" or "false".
 */
const isLiked = (page: Page, place: number, liked: boolean) =>
  expect(hearts(page).nth(place)).toHaveAttribute('aria-checked', String(liked))

const likes = async (control: Control) => {
  const users = await control.data('users')
  return users.find(({ metadata }) => metadata.username === 'iris')?.publicData.likedListings
}
/** The two newest plants of a shop, and what iris likes already. */
const setUp = async (control: Control) => {
  const { listings } = await control.names()
  // One plant is liked from the start, so that a save which replaced the list and did not add to
  // it would show: every list expected below begins with this one.
  await control.put('user', { publicData: { likedListings: [listings.bare] } }, 'iris')
  // The last two stand in the order of the hearts on the page: pink-princess at place 0, single at
  // place 1.
  return [listings.bare, listings['pink-princess'], listings.single]
}

test('two quick hearts are both saved, and shown wherever the plants are', async ({ page, control, signedInAs }) => {
  const [earlier, first, second] = await setUp(control)
  await signedInAs('iris')
  await page.goto('/components/Opening')
  await hearts(page).nth(0).tap()
  // Pressed without waiting for the first save, so the second must not overwrite it with a list
  // that lacks the first plant.
  await hearts(page).nth(1).tap()
  for (const place of [0, 1]) await isLiked(page, place, true)
  await expect.poll(() => likes(control)).toEqual([earlier, first, second])

  await page.reload()
  await isLiked(page, 1, true)
  await page.getByRole('button', { name: /Pink Princess/ }).tap()
  // The hearts of the page beneath are still in the document, and the one of the opened plant
  // comes after them.
  const heart = hearts(page).last()
  await expect(heart).toBeInViewport()
  await expect(heart).toHaveAttribute('aria-checked', 'true')
  await heart.tap()
  // Taking one heart away leaves the others and their order untouched.
  await expect.poll(() => likes(control)).toEqual([earlier, second])
})

test('a heart that is pressed before the person is known keeps what they like', async ({
  page,
  control,
  signedInAs,
}) => {
  const [earlier, first] = await setUp(control)
  await signedInAs('iris')
  // Until release the app cannot know what iris likes. Had the press been saved as a list of its
  // own, the earlier plant would be lost.
  await control.fail({ path: '/services/marketplace/v1/api/current_user/show', held: true })
  await page.goto('/components/Opening')
  await hearts(page).nth(0).tap()
  await isLiked(page, 0, true)
  await control.release()
  await expect.poll(() => likes(control)).toEqual([earlier, first])
})

test('a heart stays through lost answers until it is saved; one that is refused says so and empties', async ({
  page,
  control,
  signedInAs,
}) => {
  const [earlier, first] = await setUp(control)
  await signedInAs('iris')
  await page.goto('/components/Opening')
  // Two saves are lost, so the like has to reach the record by another attempt, without a second
  // press and without the heart going out.
  await control.fail({ path: save, drop: 'before', times: 2 })
  await hearts(page).nth(0).tap()
  await expect.poll(() => likes(control)).toEqual([earlier, first])
  await isLiked(page, 0, true)

  // A refusal, unlike a lost answer, is final. It is held first, so that the heart can be seen
  // full before it empties.
  await control.fail({ path: save, status: 400, held: true })
  await hearts(page).nth(1).tap()
  await isLiked(page, 1, true)
  await control.release()
  const failure = page.getByRole('alertdialog', { name: 'Your favorites could not be saved.' })
  await failure.getByRole('button').tap()
  await isLiked(page, 1, false)
  // Read once, with no poll: the refusal has already been shown, and nothing may have been added.
  expect(await likes(control)).toEqual([earlier, first])

  // Whoever has lost their session hears it, too, and signs in at the next press.
  await control.fail({ path: '/services/marketplace/*', status: 401, times: 60 })
  await hearts(page).nth(1).tap()
  await failure.getByRole('button').tap()
  await control.mend()
  // The first press after the lost session only reported a failure; this one, after the mend, has
  // to ask for a sign-in.
  await hearts(page).nth(1).tap()
  await expect(page.getByText('Sign in to save this plant in your favorites.')).toBeVisible()
})

test('a heart that is pressed without a connection waits for one, however long', async ({
  page,
  context,
  control,
  signedInAs,
}) => {
  const [earlier, first] = await setUp(control)
  // Installed before the app loads, so that the waiting it does later runs on this clock.
  await page.clock.install()
  await signedInAs('iris')
  await page.goto('/components/Opening')
  await hearts(page).nth(0).waitFor()
  await page.clock.runFor(1000)
  await context.setOffline(true)
  await hearts(page).nth(0).tap()
  // Ten rounds of 80 seconds are 800 seconds, more than thirteen minutes. runFor fires every timer
  // that falls due on the way, so anything that would give up after a while gets its chance to do
  // so.
  for (let minutes = 0; minutes < 10; minutes += 1) await page.clock.runFor(80_000)
  await isLiked(page, 0, true)
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  await context.setOffline(false)
  await expect.poll(() => likes(control)).toEqual([earlier, first])
})

test("a visitor's heart is saved once they have signed in, and forgotten when they leave instead", async ({
  page,
  control,
}) => {
  const [earlier, , second] = await setUp(control)
  await page.goto('/components/Opening')
  const reason = page.getByText('Sign in to save this plant')
  await hearts(page).nth(0).tap()
  await expect(reason).toBeVisible()
  // Going back leaves the sign-in, and with it the first heart is dropped.
  await page.goBack()
  await expect(reason).toHaveCount(0)
  await hearts(page).nth(1).tap()
  await typeAccount(page, 'iris')
  await expect(reason).toHaveCount(0)
  await isLiked(page, 1, true)
  // The first plant must be missing here: only the heart whose sign-in was completed is saved.
  await expect.poll(() => likes(control)).toEqual([earlier, second])
})

/** The page, with these plants on it. */
async function openWishlist(page: Page, control: Control, names: string[]) {
  // Names are given in the order in which the page should show them. For "single", "pink-princess"
  // the stored list is pink-princess, then single.
  const { listings } = await control.names()
  // What got its heart last comes first.
  const likedListings = names.map(name => listings[name]).toReversed()
  await control.put('user', { publicData: { likedListings } }, 'iris')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).tap()
  await page.getByRole('button', { name: 'My Favorites' }).tap()
}

test('a plant leaves the page with its heart, sold out or not, and the others stay where they are', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  const names = ['single', 'pink-princess', 'no-stock', 'no-photo', 'large-box', 'sold-out', 'own-shipping', 'us-only']
  await openWishlist(page, control, names)
  const heart = page.getByRole('switch', { name: /Queen of Hearts/ })
  const first = page.getByRole('button', { name: /^Monstera Mint/ })
  // The top of the first card serves as the measure of the scroll: it turns negative once the card
  // has begun to leave the view at the top.
  const height = async () => (await first.boundingBox())?.y
  // Waits until the page that has just opened lets itself be touched.
  await first.hover()
  await page.mouse.wheel(0, 300)
  await expect.poll(height).toBeLessThan(0)
  // A list that has only just come may be made anew when it loses a row.
  await page.waitForTimeout(600)

  const before = await height()
  // Held, so that everything up to the release shows what the page does by itself, before the
  // server has answered.
  await control.fail({ path: save, held: true })
  await heart.tap()
  await expect(heart).toBeHidden()
  // The record still has all eight plants, although the heart and its card are already gone from
  // view.
  expect(await likes(control)).toHaveLength(names.length)
  expect(await height()).toBe(before)
  // Those that changed columns reach to the other edge.
  const slipped = () =>
    page.getByRole('button', { name: /, \$/ }).evaluateAll(cards =>
      cards.flatMap(card => {
        // In two columns a resting card touches the left edge at 0 or the right one at innerWidth.
        // One that touches neither is still on its way or out of place, and its name is returned;
        // the poll waits until none is left.
        const { left, right } = card.getBoundingClientRect()
        return left === 0 || right === innerWidth ? [] : [card.ariaLabel]
      }),
    )
  await expect.poll(slipped).toEqual([])
  await control.release()
  await expect.poll(() => likes(control)).toHaveLength(names.length - 1)
})

test('the page offers another try when it could not be read, and a way to plants when there are none', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  // Set before the page is opened, so that its first reading fails already.
  await control.fail({ path: '/services/marketplace/v1/api/listings/query', status: 500, times: 99 })
  await openWishlist(page, control, ['single'])
  await tryAgain(page, control)
  // This is the only favourite, so taking its heart away empties the page and brings up the way to
  // the marketplace.
  await page.getByRole('switch', { name: /Monstera Mint/ }).tap()
  await page.getByRole('button', { name: 'Explore Marketplace' }).tap()
  await expect(page.getByRole('tab', { name: 'Discover' })).toHaveAttribute('aria-selected', 'true')
})

test('many favourites come by pages while one scrolls, the latest first', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  // These 300 random ids belong to no listing. They stand first in the stored list as the oldest
  // likes, so the real plants behind them are the ones to be shown first.
  const gone = Array.from({ length: 300 }, () => crypto.randomUUID())
  const { listings } = await control.names()
  const plants = Object.keys(listings).filter(name => /^(alocasia|anthurium|hoyas|monstera|philodendron)-/.test(name))
  const likedListings = [...gone, ...plants.map(name => listings[name]!)]
  await control.put('user', { publicData: { likedListings } }, 'iris')
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).tap()
  const asked = async () => {
    const requests = await control.requests('*listings/query')
    // The feed asks at the same path, so only queries that name ids are counted as reading the
    // favourites.
    return requests.filter(({ query }) => JSON.stringify(query).includes('ids')).length
  }
  await page.getByRole('button', { name: 'My Favorites' }).tap()
  await expect(page.getByRole('switch', { name: /^My Favorites/ }).first()).toBeVisible()
  // One request at first, however long the list is; further ones may come only with the scrolling
  // below.
  expect(await asked()).toBe(1)
  await page
    .getByRole('switch', { name: /^My Favorites/ })
    .first()
    .hover()
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    expect(await asked()).toBeGreaterThan(1)
  }).toPass()
})
