/*
 * Tests the form with which a buyer asks a seller about a plant: what it keeps, when it sends and
 * where it leads. Requests are made to fail or hang through control, and the stored orders and
 * messages then show whether a question arrived once. Moving between plants by openLink keeps the
 * app running, while openForm loads the page anew, and the tests rely on this difference to tell
 * what is kept in memory from what is stored.
 */
import type { Page } from '@playwright/test'
import { type Control, expect, openLink, test } from '../app.ts'
import { openOver } from '../buyer.ts'
import { signInThere } from '../byHand.ts'

async function openForm(page: Page, control: Control) {
  const { listings } = await control.names()
  await page.goto(`/l/${listings['pink-princess']}`)
  await page.getByRole('button', { name: 'Contact the seller' }).click()
}

test('a question that fails stays written, and however often it is sent, it is asked once', async ({
  page,
  control,
  signedInAs,
}) => {
  const box = page.getByRole('textbox', { name: 'Your message' })
  const send = page.getByRole('button', { name: 'Send message' })
  // Set before anything is sent: the first two tries fail, and the third, after the form was
  // closed and opened again, gets through.
  await control.fail({ path: '*messages/send', status: 500, times: 2 })
  await signedInAs('noah')
  await openForm(page, control)
  await expect(box).toBeFocused()
  await expect(send).toBeDisabled()
  await expect(page.getByText('$55.00')).toBeVisible()

  const question = 'Is it well rooted?'
  await box.fill(question)
  for (const times of [1, 2]) {
    await send.click()
    // The exact count shows that one press causes one request, with no silent repetition.
    await expect.poll(async () => (await control.requests('*messages/send')).length).toBe(times)
    await expect(page.getByText('An error has occured')).toBeVisible()
    await expect(box).toHaveValue(question)
  }

  // Whoever gives up and comes back later goes on with the same order.
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Contact the seller' }).click()
  await expect(page.getByText('An error has occured')).toHaveCount(0)
  await expect(box).toHaveValue(question)
  await send.click()
  await expect(page.getByRole('tab', { name: 'Messages' })).toHaveAttribute('aria-selected', 'true')
  await expect(box).toHaveCount(0)

  const { users } = await control.names()
  const [order, ...others] = (await control.data('orders')).filter(({ customerId }) => customerId === users.noah)
  // Three tries must not leave three orders, nor a second one from the reopened form.
  expect(others).toEqual([])
  const messages = (await control.data('messages')).filter(({ orderId }) => orderId === order!.id)
  expect(messages.map(({ content }) => content)).toEqual([question])
})

test('what was typed stays with its plant, also when the app is opened anew', async ({
  page,
  control,
  signedInAs,
  origin,
}) => {
  const { listings } = await control.names()
  const box = page.getByRole('textbox', { name: 'Your message' })
  const ask = page.getByRole('button', { name: 'Contact the seller' })
  const close = page.getByRole('button', { name: 'Close' })
  await signedInAs('noah')
  await openForm(page, control)
  // The space at the end matters: the rest is typed later without one, so the two pieces join only
  // if nothing was trimmed.
  await box.fill('Is it well ')
  await close.click()

  await openLink(page, `${origin}/l/${listings.bare}`)
  await expect(page.getByRole('heading', { name: 'Scindapsus Pictus' })).toBeVisible()
  await ask.click()
  // A draft belongs to its plant, so another plant's form starts empty.
  await expect(box).toHaveValue('')
  await close.click()

  await openLink(page, `${origin}/l/${listings['pink-princess']}`)
  // Waits until the other plant is gone. Otherwise its contact button could be pressed and the
  // text would land in the wrong form.
  await expect(page.getByRole('heading', { name: 'Scindapsus Pictus' })).toHaveCount(0)
  await ask.click()
  await expect(box).toBeFocused()
  // Typed by keyboard, not filled, since fill() would replace the draft. The cursor has to stand
  // at its end to give "Is it well rooted?".
  await page.keyboard.type('rooted?')
  await expect(box).toHaveValue('Is it well rooted?')

  const kept = () => page.evaluate(() => Object.values(localStorage).join())
  // Saving may lag behind typing, and loading the page before it is done would lose the last
  // letters.
  await expect.poll(kept).toContain('Is it well rooted?')
  await openForm(page, control)
  await expect(box).toHaveValue('Is it well rooted?')
})

test('a question on its way neither holds up another, nor fails in its place', async ({
  page,
  control,
  signedInAs,
  origin,
}) => {
  const { listings } = await control.names()
  const box = page.getByRole('textbox', { name: 'Your message' })
  const send = page.getByRole('button', { name: 'Send message' })
  await signedInAs('noah')
  await openForm(page, control)
  await box.fill('Is it well rooted?')
  // Held first and failed on release, so that the failure comes when another plant's form is
  // already open.
  await control.fail({ path: '*transactions/query', status: 500, held: true })
  await send.click()
  await page.getByRole('button', { name: 'Close' }).click()

  await openLink(page, `${origin}/l/${listings.bare}`)
  await expect(page.getByRole('heading', { name: 'Scindapsus Pictus' })).toBeVisible()
  await page.getByRole('button', { name: 'Contact the seller' }).click()
  await box.fill('How tall is it?')
  await control.release()
  // The first question's failure comes as a dialog of its own, and trying again from there sends
  // it without touching the form behind.
  await page.getByRole('alertdialog', { name: 'Ask the seller' }).getByRole('button', { name: 'Try again' }).click()
  const asked = async () => (await control.data('messages')).map(({ content }) => content)
  await expect.poll(asked).toContain('Is it well rooted?')
  // The open form belongs to the second question and must not show the first one's failure.
  await expect(page.getByText('An error has occured')).toHaveCount(0)

  // Whoever reads something else meanwhile does not come back to a form that looks unsent.
  await control.fail({ path: '*messages/send', held: true })
  await send.click()
  // Covers the form while its question is still on the way, so that the success comes when the
  // form is not in front.
  await openOver(page, 'Information', { title: 'Cold nights', information: 'Ask for a heat pack.' })
  await expect(page.getByText('Ask for a heat pack.')).toBeVisible()
  await control.release()
  await expect.poll(asked).toContain('How tall is it?')
  await page.goBack()
  // Going back leads to the messages, not to the form, where the same question might be sent
  // again.
  await expect(page.getByRole('tab', { name: 'Messages' })).toHaveAttribute('aria-selected', 'true')
})

test('a visitor is asked to sign in, and then finds the form', async ({ page, control }) => {
  await openForm(page, control)
  await expect(page.getByText('Sign in to ask the seller about this plant.')).toBeVisible()
  await signInThere(page, 'noah')
  await expect(page.getByRole('textbox', { name: 'Your message' })).toBeVisible()
})
