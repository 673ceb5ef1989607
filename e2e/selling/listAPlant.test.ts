/*
 * Takes a seller through the form for a plant, from photos and price to the published listing, and
 * reads the outcome back from the backend. Most tests start from a remembered plant, which fills
 * in everything but photos, price and agreement, and then disturb the publication: a lost
 * connection or session, a refused photo, a second form, a seller who leaves early. The plant has
 * to be remembered before the form opens, and a failure set before the press it should meet.
 * `listedBy` gives the listings of one title, and comparing them as a whole list also shows a
 * plant that was listed twice.
 */
import type { Page } from '@playwright/test'
import { comeBack, type Control, expect, type SignIn, test } from '../app.ts'
import { button, heading, openOver } from '../buyer.ts'
import { signInThere } from '../byHand.ts'
import {
  addPhotos,
  agree,
  chooseEnd,
  chooseGenus,
  enterBox,
  field,
  fillSale,
  listedBy,
  openEditor,
  press,
  rememberPlant,
} from '../seller.ts'

/**
 * Genus and species together make the title, so a draft without a genus is found under the species
 * alone.
 */
const title = 'Hoyas Sweetheart'

/** All but the press on the button, for a seller whose last plant was like this one. */
async function fill(page: Page, price = '25') {
  await addPhotos(page, 'leaf')
  await field(page, 'Price').fill(price)
  await agree(page)
}
/**
 * The order matters: the plant is remembered first, so that the form finds it when it opens and
 * `fill` has only the rest to add.
 */
const begin = async (page: Page, control: Control, signedInAs: SignIn) => {
  await rememberPlant(control, 'sage')
  await signedInAs('sage')
  await openEditor(page)
  await fill(page)
}
/**
 * Does not wait for the publication, which goes on after the form is closed. Only the form has to
 * be gone, so that what follows meets the page behind it.
 */
const publishAndLeave = async (page: Page) => {
  await press(page, 'PUBLISH')
  await button(page, 'Close').click()
  await expect(button(page, 'Save and Quit')).toHaveCount(0)
}
const saveDraft = async (page: Page) => {
  await button(page, 'Save and Quit').click()
  await expect(button(page, 'Save and Quit')).toHaveCount(0)
}
/**
 * A published plant leads to its own page, so its heading is the sign that the form is done. The
 * promise is returned and has to be awaited by the caller.
 */
const isListed = (page: Page) => expect(heading(page, title)).toBeVisible()

test('a plant for dollars and cents, its third photo first; the next one begins as that one was', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('sage')
  await openEditor(page)
  await press(page, 'PUBLISH')
  // The whole message must be in view, as the button that was pressed may stand far below the
  // photos.
  await expect(page.getByText('Please add at least one image.')).toBeInViewport({ ratio: 1 })

  await addPhotos(page, 'front', 'back', 'leaf')
  // Choosing a photo puts it first and leaves the others in their order: front, back, leaf becomes
  // leaf, front, back.
  await page.getByRole('radio', { name: 'Photo 3 of 3' }).click()
  await chooseGenus(page, 'Hoyas')
  await field(page, 'Species or Tradename').fill('Sweetheart')
  await enterBox(page)
  // Commas that do not part thousands make an amount unreadable. `1,200` further down is accepted
  // and becomes 120,000 cents.
  await field(page, 'Price').fill('1,9,9')
  await press(page, 'PUBLISH')
  await expect(page.getByText('Please enter an amount like 19.99.')).toBeInViewport()
  await field(page, 'Price').fill('19.99')
  await agree(page)
  // The plant is remembered by way of the profile. Holding that request shows that the listing
  // does not wait for it, and that the next form fills itself in once it is through.
  await control.fail({ path: '*/update_profile', held: true })
  await press(page, 'PUBLISH')
  await isListed(page)
  expect(await listedBy(control, 'sage', title)).toMatchObject([
    {
      state: 'published',
      price: { amount: 1999 },
      stock: 1,
      photos: ['leaf', 'front', 'back'],
      publicData: { currentAmount: 1999, shippingPackage: { length: '9.5' }, location: { city: 'Miami' } },
    },
  ])

  await openOver(page, 'EditListingOnlyStep')
  await expect(field(page, 'Species or Tradename')).toHaveValue('')
  await control.release()
  await expect(field(page, 'Species or Tradename')).toHaveValue('Sweetheart')
  // The price is left empty on purpose: the species and the box carry over to the next plant, the
  // price does not.
  await expect(field(page, 'Price')).toHaveValue('')
  await expect(field(page, 'Length')).toHaveValue('9.5')
  await fill(page, '1,200')
  await press(page, 'PUBLISH')
  await isListed(page)
  // The newest listing comes first. The empty object accepts whatever the earlier one holds, but
  // sets the number of listings at two.
  expect(await listedBy(control, 'sage', title)).toMatchObject([{ price: { amount: 120_000 }, photos: ['leaf'] }, {}])
})

test('two presses make one listing, and its copy has the photos of the device', async ({
  page,
  signedInAs,
  control,
}) => {
  await begin(page, control, signedInAs)
  // Two quick presses must publish one plant and open one copy. With the copy published as well
  // there are two listings, and a third would show in the comparison below.
  await button(page, 'PUBLISH AND DUPLICATE').dblclick()
  await expect(button(page, 'Save and Quit')).toBeVisible()
  await expect(page.getByText('You agree')).toBeVisible()
  // A copy takes over the price, but the agreement has to be given anew for each listing.
  await expect(page.getByRole('checkbox', { name: 'You agree' })).not.toBeChecked()
  await expect(field(page, 'Price')).toHaveValue('25')
  await agree(page)
  await press(page, 'PUBLISH')
  await isListed(page)
  const both = await listedBy(control, 'sage', title)
  expect(both.map(({ photos, price }) => [photos, price?.amount])).toEqual([
    [['leaf'], 2500],
    [['leaf'], 2500],
  ])
})

test('a copy that is made while its plant is still on its way has its photos, and says where its draft waits', async ({
  page,
  signedInAs,
  control,
}) => {
  await begin(page, control, signedInAs)
  await control.fail({ path: '*/own_listings/publish_draft', held: true })
  await publishAndLeave(page)
  // Waits until the held request has been made; by then the plant is on the backend as a draft,
  // and its id can be read for the copy.
  await expect.poll(async () => (await control.requests('*/own_listings/publish_draft')).length).toBe(1)
  const [{ id } = { id: '' }] = await listedBy(control, 'sage', title)
  await openOver(page, 'EditListingOnlyStep', { listingId: id, isCopy: true })
  // The copy must have its photo while the original is still unpublished, so this comes before the
  // release.
  await expect(page.getByRole('radio', { name: 'Photo 1 of 1' })).toBeVisible()
  await control.release()
  await saveDraft(page)
  await page.getByRole('alertdialog', { name: 'Your draft is saved' }).getByRole('button', { name: 'Manage' }).click()
  await expect(page.getByText('Not published yet')).toBeVisible()
  expect(await listedBy(control, 'sage', title)).toMatchObject([{ photos: ['leaf'] }, { photos: ['leaf'] }])
})

test('who duplicates an auction in which nothing was typed begins another auction', async ({ page, signedInAs }) => {
  await signedInAs('sage')
  await openEditor(page, { isListingAuction: true })
  const isAuction = page.getByRole('radio', { name: 'Auction' })
  // Both forms have a radio with this name, so a locator could match either. The handle stays with
  // the one in the first form; once that is hidden, the check below looks at the copy.
  const first = await isAuction.elementHandle()
  await press(page, 'duplicate')
  await first?.waitForElementState('hidden')
  await expect(isAuction).toBeChecked()
})

test('a draft is saved as it is, gone on with and published', async ({ page, signedInAs, control }) => {
  await signedInAs('sage')
  await openEditor(page)
  await field(page, 'Species or Tradename').fill('Sweetheart')
  await addPhotos(page, 'front', 'back')
  await page.getByRole('radio', { name: 'Photo 2 of 2' }).click()
  await saveDraft(page)
  const [draft] = await listedBy(control, 'sage', 'Sweetheart')
  // The chosen photo is already first in the draft, not only after the publication.
  expect(draft).toMatchObject({ state: 'draft', photos: ['back', 'front'] })

  // The remembered plant is of another species, to show that an opened draft keeps its own values
  // instead of taking these.
  await rememberPlant(control, 'sage', { species: 'Linearis' })
  await openEditor(page, { listingId: draft!.id })
  await expect(field(page, 'Species or Tradename')).toHaveValue('Sweetheart')
  // Further photos go behind those the draft has, so the primary photo stays first.
  await addPhotos(page, 'leaf')
  await chooseGenus(page, 'Hoyas')
  await field(page, 'Price').fill('8')
  await enterBox(page)
  await agree(page)
  await press(page, 'PUBLISH')
  await isListed(page)
  // The same id shows that the draft itself was published and no second listing made from it.
  expect(await listedBy(control, 'sage', title)).toMatchObject([
    { id: draft!.id, state: 'published', photos: ['back', 'front', 'leaf'] },
  ])
})

test('a draft waits for an amount that nobody can read, but not where it is no auction any more', async ({
  page,
  signedInAs,
  control,
}) => {
  await rememberPlant(control, 'rowan')
  await signedInAs('rowan')
  await openEditor(page, { isListingAuction: true })
  // A point before three digits could mean thousands or a fraction, so the amount is refused
  // instead of guessed at.
  await field(page, 'Reserve price').fill('1.500')
  // Moves the page to the choice of sale first, so that the message has to be brought into view
  // after the press.
  await page.getByRole('radio', { name: 'Sell' }).scrollIntoViewIfNeeded()
  await button(page, 'Save and Quit').click()
  await expect(page.getByText('Please enter an amount like 19.99.')).toBeInViewport()

  // A plain sale has no reserve price, so the unreadable amount no longer keeps the draft from
  // being saved.
  await page.getByRole('radio', { name: 'Sell' }).click()
  // The last plant was one of another genus.
  await chooseGenus(page, 'Monstera')
  // The remembered species belonged to the other genus and must go with it.
  await expect(field(page, 'Species or Tradename')).toHaveValue('')
  await saveDraft(page)
  expect(await listedBy(control, 'rowan', 'Monstera 🌱')).toMatchObject([{ state: 'draft' }])
})

// The last two entries are what is typed and what is stored, in cents. The member types 40 and
// gets 4000. The other types nothing, and the reserve becomes the starting bid of 20 dollars,
// 2000.
for (const [who, username, reserve, reservePrice] of [
  ['a member', 'rowan', '40', 4000],
  ['anybody else', 'sage', undefined, 2000],
] as const)
  test(`an auction of ${who} begins with a price, and ends on the evening that was chosen`, async ({
    page,
    signedInAs,
    control,
  }) => {
    // The reserve of the last auction must not slip into this one; 9000 would give it away in
    // either case.
    await rememberPlant(control, username, { reservePrice: 9000 })
    await signedInAs(username)
    await openEditor(page, { isListingAuction: true })
    await addPhotos(page, 'leaf')
    await field(page, 'Starting bid').fill('20')
    if (reserve) await field(page, 'Reserve price').fill(reserve)
    await agree(page)
    await press(page, 'PUBLISH')
    // Everything but the end is filled in, so this message can only be about the date.
    await expect(page.getByText('This field is required.')).toBeInViewport()
    await chooseEnd(page)
    await press(page, 'PUBLISH')
    await isListed(page)
    const [auction] = await listedBy(control, username, title)
    expect(auction).toMatchObject({
      price: { amount: 2000 },
      stock: 1,
      publicData: { type: 'auction', reservePrice, currentAmount: 2000 },
    })
    // `getHours` counts in the time zone of the test process, so 19 holds as long as the browser
    // runs in the same one.
    expect(new Date(String(auction!.publicData.auctionDate)).getHours()).toBe(19)
  })

test('what is published without a connection or a session stays in its form, and is listed once', async ({
  page,
  context,
  signedInAs,
  control,
}) => {
  await begin(page, control, signedInAs)
  await context.setOffline(true)
  // Without a connection the press ends in a message, and the form keeps what was typed for the
  // next two attempts.
  await press(page, 'PUBLISH')
  await expect(page.getByRole('alert').last()).toBeInViewport()
  await context.setOffline(false)

  await control.fail({ path: '*/own_listings/*', status: 403, times: 9 })
  // The record of the user is refused as well as the listing, which tells a lost session from a
  // listing that is merely forbidden.
  await control.fail({ path: '*/current_user/show', status: 403, times: 9 })
  await press(page, 'PUBLISH')
  await expect(heading(page, 'My Profile')).toBeVisible()
  // The failures have to end before the sign-in, or the new session would be refused too.
  await control.mend()
  await signInThere(page, 'sage')
  await expect(field(page, 'Price')).toHaveValue('25')
  await press(page, 'PUBLISH')
  await isListed(page)
  expect(await listedBy(control, 'sage', title)).toMatchObject([{ photos: ['leaf'] }])
})

test('whoever left while it was published hears of a failure, and sends it again from there', async ({
  page,
  signedInAs,
  control,
}) => {
  await begin(page, control, signedInAs)
  // A failure of the server can pass, so trying again sends the same plant without showing the
  // form. The hold gives the seller time to leave before it arrives.
  await control.fail({ path: '*/images/upload', status: 500, held: true })
  await publishAndLeave(page)
  await control.release()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Try again' }).click()
  await expect.poll(async () => (await listedBy(control, 'sage', title)).length).toBe(1)
})

test('whoever left while it was published comes back to what was refused', async ({ page, signedInAs, control }) => {
  await begin(page, control, signedInAs)
  // A refusal would only be repeated, so here the same button leads back to the form, where the
  // seller can change something.
  await control.fail({ path: '*/images/upload', status: 400, held: true })
  await publishAndLeave(page)
  await control.release()
  const told = page.getByRole('alertdialog', { name: 'Sell Plant' })
  await expect(told).toContainText('Photo 1 was not accepted')
  await told.getByRole('button', { name: 'Try again' }).click()
  await expect(field(page, 'Price')).toHaveValue('25')
  await addPhotos(page, 'whole')
  await press(page, 'PUBLISH')
  await isListed(page)
  // The later photo goes behind the first, which is still in the form after the refusal.
  expect(await listedBy(control, 'sage', title)).toMatchObject([{ photos: ['leaf', 'whole'] }])
})

// The path decides which request runs into the lost session first. The second one is not meant to
// match anything, so that the upload stays held and the loss is noticed elsewhere.
for (const [when, path] of [
  ['by the publication itself', '*/own_listings/*'],
  ['by something else', '*/nothing'],
] as const)
  test(`whoever left and has lost their session, as is found out ${when}, signs in and sends the plant again`, async ({
    page,
    signedInAs,
    control,
  }) => {
    await begin(page, control, signedInAs)
    await control.fail({ path: '*/images/upload', held: true })
    await publishAndLeave(page)
    await control.fail({ path, status: 403, times: 9 })
    await control.fail({ path: '*/current_user/show', status: 403, times: 9 })
    // Returning to the page makes the app notice the loss by itself. In the other case the upload
    // is let go, and the request for the listing after it is refused.
    if (path === '*/nothing') await comeBack(page)
    else await control.release()
    const again = page.getByRole('alertdialog').getByRole('button', { name: 'Try again' })
    // The first press leads to the sign-in, as there is no session to send with. The message is
    // still there afterwards, and the second press sends the plant.
    await again.click()
    await control.mend()
    await signInThere(page, 'sage')
    await again.click()
    await expect.poll(async () => (await listedBy(control, 'sage', title)).length).toBe(1)
  })

test('a draft whose publication fails keeps each of its photos once', async ({ page, signedInAs, control }) => {
  await begin(page, control, signedInAs)
  await saveDraft(page)
  const [draft] = await listedBy(control, 'sage', title)
  await openEditor(page, { listingId: draft!.id })
  await addPhotos(page, 'root')
  await page.getByRole('radio', { name: 'Photo 2 of 2' }).click()
  await agree(page)
  // Three failures in a row, so that the press also ends in an alert if the app repeats the
  // request by itself.
  await control.fail({ path: '*/own_listings/publish_draft', status: 500, times: 3 })
  await press(page, 'PUBLISH')
  await expect(page.getByRole('alert')).toBeVisible()
  // The choice of the second photo must outlast the failure, though the photos may have been
  // uploaded by then.
  await expect(page.getByRole('radio', { name: 'Photo 2 of 2, primary photo' })).toBeVisible()
  await control.mend()
  await press(page, 'PUBLISH')
  await isListed(page)
  // Two attempts and still two photos: none of them was added again when the draft was sent anew.
  expect(await listedBy(control, 'sage', title)).toMatchObject([{ state: 'published', photos: ['root', 'leaf'] }])
})

test('a second form opens over the first, which waits for its seller as they left it', async ({
  page,
  signedInAs,
  control,
}) => {
  await begin(page, control, signedInAs)
  await openOver(page, 'EditListingOnlyStep')
  await expect(field(page, 'Price')).toHaveValue('')
  await fill(page, '7')
  await press(page, 'PUBLISH')
  await isListed(page)
  // Leaves the page of the second plant for the first form, which still has its own price of 25
  // and not the 7 typed above it.
  await button(page, 'Back').click()
  await expect(field(page, 'Price')).toHaveValue('25')
  await press(page, 'PUBLISH')
  await isListed(page)
  // Newest first, so the form that was opened first and published last leads the list.
  expect(await listedBy(control, 'sage', title)).toMatchObject([
    { price: { amount: 2500 } },
    { price: { amount: 700 } },
  ])
})

test('whoever signs in at the end publishes what they have written', async ({ page, control }) => {
  // The remembered plant differs from the one typed without a session. Signing in must not write
  // its values over the form, hence the `no` at the end.
  await rememberPlant(control, 'sage', { variegation: 'yes' })
  await openEditor(page)
  await fillSale(page)
  await page.getByRole('combobox', { name: 'Your address' }).fill('street')
  await page.getByRole('option', { name: /Miami/ }).click()
  await press(page, 'PUBLISH')
  await signInThere(page, 'sage')
  // The first press led to the sign-in only; the seller publishes by a press of their own
  // afterwards.
  await press(page, 'PUBLISH')
  await expect(heading(page, 'Hoya Kerrii')).toBeVisible()
  expect(await listedBy(control, 'sage', 'Hoya Kerrii')).toMatchObject([
    { photos: ['front'], publicData: { variegation: 'no' } },
  ])
})

test('nobody is asked for their bank while it is unknown whether they have named one', async ({
  page,
  signedInAs,
  control,
}) => {
  // Held from before the sign-in, so the form opens while the seller's record is still unknown.
  await control.fail({ path: '*/current_user/show', held: true })
  await rememberPlant(control, 'sage')
  await signedInAs('sage')
  await openEditor(page)
  await expect(button(page, 'Close')).toBeVisible()
  // Until the record is there the form shows no fields, but it can be closed, so nobody is stuck
  // while waiting.
  await expect(field(page, 'Price')).toHaveCount(0)
  await control.release()
  await fill(page)
  await press(page, 'PUBLISH')
  await isListed(page)
})
