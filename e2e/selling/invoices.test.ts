/*
 * Bills several buyers in one go: lines are typed for each, then shipping is entered buyer by
 * buyer, and each step publishes one invoice. The tests break that chain by a refusal, a closed
 * app, a changed line or a seller who leaves, and then compare the screen with the listings that
 * `control` reports. What they guard throughout is that each buyer ends up billed exactly once.
 * Failures are set only after the earlier buyers are through, because they catch the next request
 * that matches.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { openByPush, openOver } from '../buyer.ts'
import { addPhotos, agree, enterBox, listedBy } from '../seller.ts'

const publish = '*own_listings/publish_draft'
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * The profile has to have loaded before the form is opened over it, hence the wait for one of its
 * texts.
 */
async function openLines(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByText('Personal Information').waitFor()
  await openOver(page, 'QuickPay')
}

/** Types a line for each buyer, and goes on to their shipping. */
async function ship(page: Page, ...buyers: string[]) {
  await openLines(page)
  for (const [place, buyer] of buyers.entries()) {
    await page.getByRole('textbox', { name: 'Plant Name' }).fill(`Hoya ${place}`)
    await page.getByRole('textbox', { name: 'Price' }).fill('25')
    await page.getByRole('textbox', { name: 'Invoice to' }).fill(buyer)
    // The last buyer's line must be closed with a plain save, since the other button opens a
    // further line. With three buyers, places 0 and 1 add the next and place 2 saves.
    await button(page, place < buyers.length - 1 ? 'Save & add next' : 'Save').click()
  }
  await button(page, 'Shipping').click()
}

async function fillIn(page: Page) {
  await enterBox(page)
  await agree(page)
}

/**
 * Waits until the form belongs to this buyer; a press on Next before that could still meet the
 * previous one.
 */
const isAt = (page: Page, buyer: string) => page.getByRole('heading', { name: `Invoice: ${buyer} Shipping` }).waitFor()

/** In the list of invoices, which ends a batch. */
const linkFor = (page: Page, buyer: string) => page.getByText(`${buyer}'s Frondnote⚡️ link`)

/**
 * Reads the labels in the order of the page, so a comparison covers the order of the buyers as
 * well as their state.
 */
const standing = (page: Page) =>
  page.getByRole('listitem').evaluateAll(buyers => buyers.map(buyer => buyer.getAttribute('aria-label')))

/**
 * Drafts are left out, so a buyer counts only once the invoice is published. Names are sorted but
 * not made unique: somebody billed twice would appear twice and fail the comparison.
 */
const billed = async (control: Control) =>
  (await control.data('listings'))
    .filter(({ privateData, state }) => privateData.lineIds && state === 'published')
    .map(({ publicData }) => publicData.groupId)
    .sort()

test('of three buyers the second is refused: it is named and comes last, and each is billed once', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await ship(page, 'Ana', 'Ben', 'Cleo')
  // Nothing about the box is filled in yet, so this press must bill nobody.
  await button(page, 'Next').click()
  await expect(page.getByRole('alert').filter({ hasText: 'Required fields' })).toBeVisible()
  await fillIn(page)
  await button(page, 'Next').click()

  await isAt(page, 'Ben')
  // Ana's publication is already through, so the refusal meets Ben's.
  await control.fail({ path: publish, status: 400 })
  await button(page, 'Next').click()
  await expect(page.getByRole('alert')).toHaveText('Ben has not been billed.')
  expect(await standing(page)).toEqual(['Ana: billed', 'Ben: not billed yet', 'Cleo: not billed yet'])
  expect(await billed(control)).toEqual(['Ana'])

  // Ben moves behind Cleo, and his form comes up again once she is billed. What was entered for
  // the shipping is kept, so nothing is filled in a second time.
  await button(page, 'Bill Cleo first').click()
  await button(page, 'Next').click()
  await isAt(page, 'Ben')
  expect(await standing(page)).toEqual(['Ana: billed', 'Cleo: billed', 'Ben: not billed yet'])
  await button(page, 'Try again').click()
  for (const buyer of ['Ana', 'Ben', 'Cleo']) await expect(linkFor(page, buyer)).toBeVisible()
  expect(await billed(control)).toEqual(['Ana', 'Ben', 'Cleo'])
})

test('the app is closed while a buyer is billed: nobody is billed twice, and the others still can be', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await ship(page, 'Ana', 'Ben', 'Cleo')
  await fillIn(page)
  await button(page, 'Next').click()
  await isAt(page, 'Ben')
  await control.fail({ path: publish, held: true })
  // Ana's publication is among the requests already, so the wait below is for one more than the
  // count so far, not for a fixed number.
  const { length } = await control.requests(publish)
  await button(page, 'Next').click()
  await expect.poll(() => control.requests(publish)).toHaveLength(length + 1)
  // Leaving for an empty page ends the app while the request is still held. After the release the
  // backend carries it out, though no page is left to hear the answer.
  await page.goto('about:blank')
  await control.release()
  await expect.poll(() => billed(control)).toEqual(['Ana', 'Ben'])

  // As long as nobody knows whether Ben was billed, his line stays as it is.
  await control.fail({ path: '*own_listings/query', held: true, times: 9 })
  await openLines(page)
  // The `s` flag lets the pattern run across line breaks between the state and the name within one
  // button.
  await expect(page.getByRole('button', { name: /Being billed.*Ben/s })).toBeDisabled()
  await expect(page.getByRole('button', { name: /Edit.*Cleo/s })).toBeEnabled()
  await control.release()
  // Once the listings can be read, Ben is found among them and his line goes; only Cleo is left to
  // be billed.
  await expect(page.getByText('Invoice: Ben')).toHaveCount(0)
  await button(page, 'Shipping').click()
  // The app was loaded anew, so the box and the agreement have to be given again.
  await fillIn(page)
  await button(page, 'Save').click()
  for (const buyer of ['Ben', 'Cleo']) await expect(linkFor(page, buyer)).toBeVisible()
  expect(await billed(control)).toEqual(['Ana', 'Ben', 'Cleo'])
})

test('whoever changes a line between two buyers enters nothing again, and then finds the invoices of both', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await ship(page, 'Ana', 'Ben')
  await fillIn(page)
  // A trial waits until the button could be tapped, but does not tap it, so that the position read
  // next is the final one.
  await button(page, 'Next').tap({ trial: true })
  const { x, y } = (await button(page, 'Next').boundingBox())!
  // Impatient taps are not meant for the next buyer.
  for (let tap = 0; tap < 5; tap++) {
    // Taps go to a fixed point on the screen instead of the button, so they also land there after
    // the form has changed to the next buyer. A tap on the locator would wait for the button and
    // hide the problem.
    await page.touchscreen.tap(x + 99, y + 9)
    await page.waitForTimeout(150)
  }
  await isAt(page, 'Ben')
  await addPhotos(page, 'front')
  await button(page, 'Back').click()
  await page.getByRole('button', { name: /^Hoya 1/ }).click()
  await page.getByRole('textbox', { name: 'Price' }).fill('30')
  await button(page, 'Save').click()
  await button(page, 'Shipping').click()
  // Ben is the last one, so the button saves instead of going on. The box is not entered again: it
  // has to have survived the way back to the lines.
  await button(page, 'Save').click()
  for (const buyer of ['Ana', 'Ben']) await expect(linkFor(page, buyer)).toBeVisible()
  // Both the new price, $30 as 3000 cents, and the photo added before the detour must be in the
  // invoice.
  expect(await listedBy(control, 'rowan', 'Hoya 1')).toMatchObject([{ price: { amount: 3000 }, photos: ['front'] }])
})

test('whoever has left hears who was not billed, can bill them from there, and reads later who was', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await ship(page, 'Ana')
  await fillIn(page)
  // Held, so that the seller can be off the page before the failure arrives.
  await control.fail({ path: publish, status: 500, held: true })
  await button(page, 'Save').click()
  await button(page, 'Back').click()
  await control.release()
  await expect(page.getByText('Ana has not been billed.')).toBeVisible()
  await expect(page.getByText('Invoice: Ana')).toBeVisible()
  await button(page, 'Try again').click()
  await expect(page.getByText('Invoice: Ana')).toHaveCount(0)
  expect(await billed(control)).toEqual(['Ana'])
  await button(page, 'Back').click()
  await openOver(page, 'QuickPay')
  await expect(page.getByText('Billed: Ana')).toBeVisible()
  // The page tells the outcome instead of offering an empty line, which could be taken for an
  // invoice that was lost.
  await expect(page.getByRole('textbox', { name: 'Plant Name' })).toHaveCount(0)
  await page.getByRole('link', { name: 'See invoices' }).click()
  await expect(linkFor(page, 'Ana')).toBeVisible()
})

test('a seller whose record does not come is not held on the page for shipping', async ({
  page,
  control,
  signedInAs,
}) => {
  // Set before the sign-in, since the record is asked for from then on; the high count outlasts
  // repeated tries.
  await control.fail({ path: '*/current_user/show', status: 500, times: 99 })
  await signedInAs('rowan')
  await openByPush(page, 'QuickPayShippingStep', {})
  await expect(button(page, 'Try again')).toBeVisible()
  await button(page, 'Back').click()
  await expect(page.getByRole('tab', { name: 'Sell' })).toBeVisible()
})
