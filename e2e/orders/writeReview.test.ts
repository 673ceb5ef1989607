/*
 * Writes reviews of an order from both sides and checks them against what the control has stored,
 * not just against the page. The form opens from the order, by a push, or at once with the order
 * when a parameter asks for it. Failures are lined up for the upload and the transition, to show
 * that text, rating and photo survive a refusal and that a lost answer counts as sent. The last
 * test leaves orders aside and records a film on a page of the component alone.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, heading, openByPush } from '../buyer.ts'
import { signInAgain, signInThere } from '../byHand.ts'
import { idOf, openOrder } from '../order.ts'
import { choosePhotos } from '../photos.ts'

/**
 * Narrowed to one order, because there are reviews of other orders too.
 */
const reviewsOf = async (control: Control, bookingId: string) =>
  (await control.data('reviews')).filter(({ orderId }) => orderId === bookingId)
const words = (page: Page) => page.getByLabel('Describe your experience here')
const thanks = (page: Page) => page.getByText('Thank you for submitting a review.')

test('both sides of an order review each other at once; no photo gets lost on the way', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  await signedInAs('iris')
  const bookingId = await openOrder(page, control, 'order-completed')
  await expect(heading(page, 'The order has been received')).not.toContainText('dispute window')
  await button(page, 'Leave a review...').first().click()
  const seller = await beside('fern')
  // The seller's form is open before the buyer has published, so it also has to go through after
  // the order has changed underneath it.
  await openByPush(seller, 'AddReview', { bookingId })
  await words(seller).fill('Paid at once')
  await expect(button(seller, 'A photo of your plant')).toHaveCount(0)

  await button(page, 'Publish review').click()
  await expect(page.getByText('Review message is required')).toBeVisible()
  await page.getByRole('radio', { name: 'Excellent' }).click()
  await words(page).fill('A new leaf is on its way ')
  await choosePhotos(page, ['leaf'], async () => {
    await button(page, 'A photo of your plant').click()
    await button(page, 'Choose from library').click()
  })
  const alert = page.getByRole('alert')
  // One failure for each of two steps in a row. The first attempt stops at the upload; the second
  // gets past it and stops at the transition; the third goes through.
  await control.fail({ path: '*/media/targets/*', status: 403 })
  await control.fail({ path: '*transactions/transition', status: 500 })
  await button(page, 'Publish review').click()
  await expect(alert).toContainText('Your photo or video could not be uploaded')
  await button(page, 'Publish review').click()
  await expect(alert).toContainText('An error has occured')
  // Neither attempt may leave a review behind, or the third would be a second one.
  expect(await reviewsOf(control, bookingId)).toEqual([])
  await button(page, 'Publish review').click()
  await expect(thanks(page)).toBeVisible()

  await button(seller, 'Publish review').click()
  await expect(thanks(seller)).toBeVisible()
  await button(seller, 'Close').last().click()
  await openOrder(seller, control, bookingId)
  await expect(seller.getByText('A new leaf is on its way').first()).toBeVisible()
  await expect(seller.getByText('Paid at once')).toBeVisible()
  await expect(button(seller, 'Photo of the plant')).toBeVisible()

  await button(page, 'Close').last().click()
  await expect(button(page, 'Photo of the plant')).toBeVisible()
  await expect(button(page, 'Leave a review...')).toHaveCount(0)
  // What had arrived was not sent again.
  const [photo, ...others] = await control.data('uploads')
  // Three attempts have left a single upload: the photo that arrived on the second was used again
  // on the third.
  expect(others).toEqual([])
  // The first line of the content is compared, as the photo follows further down; the space typed
  // at the end of the text is gone. Excellent gives 5, and the seller, who chose nothing, gives 3.
  expect((await reviewsOf(control, bookingId)).map(({ rating, content }) => [rating, content?.split('\n')[0]])).toEqual(
    [
      [5, 'A new leaf is on its way'],
      [3, 'Paid at once'],
    ],
  )
  expect((await reviewsOf(control, bookingId))[0]!.content).toContain(photo!.id)
})

test('a refused review keeps its text; one without an answer is out all the same, also for whoever has left', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  const bookingId = await openOrder(page, control, 'order-reviewed-by-provider', { canLetAReview: true })
  await words(page).fill('Well rooted')
  await control.fail({ path: '*transactions/transition', status: 500 })
  await button(page, 'Publish review').click()
  await expect(page.getByRole('alert')).toContainText('An error has occured')
  await expect(words(page)).toHaveValue('Well rooted')

  // A form that opens again knows nothing of the refusal.
  await page.goBack()
  await button(page, 'Leave a review...').first().click()
  await expect(words(page)).toHaveValue('Well rooted')
  await expect(page.getByRole('alert')).toHaveCount(0)
  // The refusal is held until the form is closed. It then comes as a dialog over the order, and
  // its Try again leads back to the form with the text.
  await control.fail({ path: '*transactions/transition', status: 409, held: true })
  await button(page, 'Publish review').click()
  await button(page, 'Close').click()
  await control.release()
  const refused = page.getByRole('alertdialog', { name: 'Publish review' })
  await refused.getByRole('button', { name: 'Try again' }).click()
  await expect(words(page)).toHaveValue('Well rooted')
  // This time the review is stored and just the answer is lost, again after the form has been
  // left.
  await control.fail({ path: '*transactions/transition', drop: 'after', held: true })
  await button(page, 'Publish review').click()
  await button(page, 'Close').click()
  // Checked before the release, to be sure that the order is in front when the result arrives.
  await expect(heading(page, 'Fern O left you a review')).toBeVisible()
  await control.release()
  await expect(page.getByRole('alert')).toContainText('Your review was successfully sent')
  await expect(button(page, 'Leave a review...')).toHaveCount(0)
  // The seller's review of this order was there before, so the list is asked for the text rather
  // than compared as a whole.
  expect((await reviewsOf(control, bookingId)).map(({ content }) => content)).toContain('Well rooted')
})

test('whoever loses the session with a review signs in and finds it as they left it', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('iris')
  await openOrder(page, control, 'order-completed', { canLetAReview: true })
  await page.getByRole('radio', { name: 'Excellent' }).click()
  await words(page).fill('Well rooted')
  await control.fail({ path: '/services/marketplace/*', times: 60, status: 401 })
  await button(page, 'Publish review').click()
  await signInAgain(page, control, 'iris')
  await expect(words(page)).toHaveValue('Well rooted')
  // The rating has to survive the sign-in along with the text.
  await expect(page.getByRole('radio', { name: 'Excellent' })).toBeChecked()
})

test('who has published a review on another device hears so, and keeps the text of the second', async ({
  page,
  control,
  signedInAs,
  beside,
}) => {
  const bookingId = await idOf(control, 'order-completed')
  await signedInAs('iris')
  const tablet = await beside('iris')
  // Both forms are filled in before either is sent. Opened after the first review, the second
  // would be refused on opening and never reach the publishing that is tested here.
  for (const [device, text] of [
    [page, 'A new leaf'],
    [tablet, 'Two new leaves'],
  ] as const) {
    await openByPush(device, 'AddReview', { bookingId })
    await words(device).fill(text)
  }
  await button(page, 'Publish review').click()
  await expect(thanks(page)).toBeVisible()
  await button(tablet, 'Publish review').click()
  await expect(tablet.getByRole('alert')).toContainText('You have already published a review of this order')
  await expect(words(tablet)).toHaveValue('Two new leaves')
  // Refused means not stored: the order still has a single review.
  expect(await reviewsOf(control, bookingId)).toHaveLength(1)
})

test('a push opens the form for whoever signs in, if the order is theirs and waits for their review', async ({
  page,
  control,
  beside,
}) => {
  const bookingId = await idOf(control, 'order-completed')
  const starVouchPhotoUrl = 'https://photos.test/leaf.jpg'
  // The order already carries a photo. The form then offers no choice of another, and the
  // published review contains this address.
  await control.put('order', { metadata: { starVouchPhotoUrl } }, 'order-completed')
  await openByPush(page, 'AddReview', { bookingId })
  await signInThere(page, 'iris')
  await words(page).fill('Well rooted')
  // There is one already.
  await expect(button(page, 'A photo of your plant')).toHaveCount(0)
  await button(page, 'Publish review').click()
  await expect(thanks(page)).toBeVisible()
  expect((await reviewsOf(control, bookingId))[0]!.content).toContain(starVouchPhotoUrl)
  // The buyer has reviewed this one already, so the form is refused, while a stranger further down
  // does not even learn that the order exists.
  await openByPush(page, 'AddReview', { bookingId: await idOf(control, 'order-reviewed-by-customer') })
  await expect(heading(page, 'This order cannot be reviewed now')).toBeVisible()

  const stranger = await beside('noah')
  await openByPush(stranger, 'AddReview', { bookingId })
  await expect(heading(stranger, 'This order was not found')).toBeVisible()
})

test('a film lasts as long as its button is held, and a minute at most', async ({ page }) => {
  // The recording is timed by the page's clock, so a whole minute can pass at once.
  await page.clock.install()
  await page.goto('/components/WritingReviews')
  // Leaves the mouse button down; whoever calls it decides when to let go. Waiting for the button
  // first keeps the press from coming before the camera is ready.
  const press = async () => {
    await expect(button(page, 'Hold to record')).toBeEnabled()
    await button(page, 'Hold to record').hover()
    await page.mouse.down()
  }
  await button(page, 'Start recording').click()
  await press()
  await expect(page.getByRole('timer')).toHaveText('00:58')
  // What was filmed until the camera is closed is not wanted.
  await page.keyboard.press('Escape')
  // Letting go after the camera has closed must not bring up the film that was begun.
  await page.mouse.up()
  await expect(button(page, 'Retake video')).toHaveCount(0)

  await button(page, 'Start recording').click()
  await press()
  await expect(page.getByRole('timer')).toHaveText('00:59')
  // The minute runs out while the button is still held. The film has to be finished by then,
  // before the mouse is released.
  await page.clock.fastForward(60_000)
  await expect(button(page, 'Retake video')).toBeVisible()
  await page.mouse.up()
})
