/*
 * Tries the ways out of the form for a listing: closing it, going back, pressing Escape,
 * reloading, logging out, and closing or deleting the listing itself. The rule behind them is that
 * an untouched form goes at once, while a changed one, or one still being sent, is not lost
 * without a question. Requests are failed or held through `control`, so that the tests can act
 * between the press and the answer. Many checks wait for the heading of the editor to be gone,
 * because the next step opens another form with the same fields.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { button, openOver } from '../buyer.ts'
import { addPhotos, agree, field, listedBy, listingNamed, openEditor, press, rememberPlant } from '../seller.ts'

const species = (page: Page) => page.getByLabel('Species or Tradename')
const editor = (page: Page) => page.getByRole('heading', { name: 'Sell Plant' })

/**
 * Each entry becomes a test of its own, with the key in its title, and must lead out by one single
 * action.
 */
const ways: Readonly<Record<string, (page: Page) => Promise<unknown>>> = {
  'the cross': page => button(page, 'Close').click(),
  'the browser': page => page.goBack(),
  'the Escape key': page => species(page).press('Escape'),
}

for (const [name, goBack] of Object.entries(ways))
  test(`${name} leads out of an unchanged form at once, and asks before a changed one is lost`, async ({
    page,
    signedInAs,
  }) => {
    await signedInAs('rowan')
    await openEditor(page)
    // Focus alone is no change, so the form still has to close without a question.
    await species(page).focus()
    await goBack(page)
    await expect(editor(page)).toHaveCount(0)

    await openEditor(page)
    await species(page).fill('Kerrii')
    await goBack(page)
    await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
    await expect(editor(page)).toHaveCount(0)
  })

test('whoever goes back once more, or presses Escape, returns from the question on leaving to their form', async ({
  page,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await openEditor(page)
  await species(page).fill('Kerrii')
  const question = page.getByRole('alertdialog')
  const holdEscape = async () => {
    // A second `down` without an `up` between is sent as a repeat, as from a key that is held.
    // Such a repeat must not close the question that the first one has just opened.
    for (const step of ['down', 'down', 'up'] as const) await page.keyboard[step]('Escape')
  }
  // For each way the first call brings up the question and the second takes it away again. The
  // form has to be unharmed after both, since the second way starts from it.
  for (const goBack of [() => page.goBack(), holdEscape]) {
    await goBack()
    await expect(question).toBeVisible()
    await goBack()
    await expect(question).toHaveCount(0)
    await expect(species(page)).toHaveValue('Kerrii')
  }
})

test('the browser asks before it loads a page anew while something is typed there or on its way, and so does a log-out', async ({
  page,
  control,
  signedInAs,
}) => {
  // Dismissing the browser's question means staying on the page. With no such listener, Playwright
  // would close the dialogs by itself; the waits further down only observe them.
  page.on('dialog', dialog => void dialog.dismiss())
  // The reload is put off by a timer, so that `evaluate` has returned before the page it runs in
  // may go away.
  const reload = () => page.evaluate(() => void setTimeout(() => location.reload()))
  // The wait for the dialog is set up together with the reload, or it could start too late.
  const isAsked = () => Promise.all([page.waitForEvent('dialog'), reload()])
  await signedInAs('rowan')
  await openEditor(page)
  await species(page).fill('Kerrii')
  await isAsked()
  // The form is closed while its draft is held, so the question that follows is about the request
  // on its way and no longer about typed text.
  await control.fail({ path: '*/own_listings/create_draft', held: true })
  await button(page, 'Save and Quit').click()
  await button(page, 'Close').click()
  await expect(editor(page)).toHaveCount(0)
  await isAsked()
  await page.getByRole('tab', { name: 'Profile' }).click()
  await button(page, 'Log Out').click()
  await expect(page.getByRole('alertdialog')).toContainText('still being sent')
  await page.keyboard.press('Escape')
  await control.release()
  // The draft needs a moment to arrive after the release. A reload in that time is still asked
  // about and dismissed, no `load` follows within five seconds, and the attempt is made again.
  await expect(async () => {
    await Promise.all([page.waitForEvent('load', { timeout: 5000 }), reload()])
  }).toPass()
})

test('a new listing is saved as a draft on the way out, also after the first try failed, and its seller reads where', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('basil')
  await openEditor(page)
  await species(page).fill('Kerrii')
  // Only the first attempt fails; the same way out is taken twice.
  await control.fail({ path: '*/own_listings/create_draft', status: 500 })
  const save = async () => {
    await page.goBack()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Save' }).click()
  }
  await save()
  await expect(page.getByRole('alert')).toBeVisible()
  // The second attempt has to wait until the first has ended, or it would meet a form that is
  // still saving.
  await expect(button(page, 'Save and Quit')).toBeEnabled()
  await save()
  await expect(editor(page)).toHaveCount(0)
  await page.getByRole('alertdialog', { name: 'Your draft is saved' }).getByRole('button', { name: 'Manage' }).click()
  await expect(page.getByText('Not published yet')).toBeVisible()
})

test('a listing is closed and opened again from its editor, which stays while something is changed', async ({
  page,
  control,
  signedInAs,
}) => {
  const { listings } = await control.names()
  await signedInAs('rowan')
  await openEditor(page, { listingId: listings.single })
  await species(page).fill('Kerrii')
  await control.fail({ path: '*/own_listings/close', status: 500 })
  const dialog = page.getByRole('alertdialog')
  // The button on the page and the one that confirms it bear the same name, so the second is
  // sought inside the dialog.
  const move = async (name: string) => {
    await button(page, name).click()
    await dialog.getByRole('button', { name }).click()
  }
  await move('Close listing')
  await dialog.getByRole('button', { name: 'Try again' }).click()
  await expect(button(page, 'Open listing')).toBeVisible()
  // Closing succeeded on the second try, yet the form stays, because the species has been changed
  // and not saved.
  await expect(species(page)).toHaveValue('Kerrii')

  await button(page, 'SAVE').click()
  await expect(editor(page)).toHaveCount(0)
  await openEditor(page, { listingId: listings.single })
  // Nothing is changed this time, so the editor goes as soon as the listing is open again.
  await move('Open listing')
  await expect(editor(page)).toHaveCount(0)
  expect(await listingNamed(control, 'single')).toMatchObject({
    state: 'published',
    publicData: { species: 'Kerrii' },
  })
})

test('a listing that takes its time to close leaves the form open that was opened since', async ({
  page,
  control,
  signedInAs,
}) => {
  const { listings } = await control.names()
  await signedInAs('rowan')
  await openEditor(page, { listingId: listings.single })
  await control.fail({ path: '*/own_listings/close', held: true })
  await button(page, 'Close listing').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Close listing' }).click()
  // The first form is left while its request is held, and another one for the same listing is
  // opened. The late answer must reach that one without closing it.
  await button(page, 'Close').first().click()
  await expect(editor(page)).toHaveCount(0)
  await openOver(page, 'EditListingOnlyStep', { listingId: listings.single })
  await expect(editor(page)).toBeVisible()
  await control.release()
  // The changed button shows that the answer has come. Only after that does it mean something that
  // the editor is still there.
  await expect(button(page, 'Open listing')).toBeEnabled()
  await expect(editor(page)).toBeVisible()
})

test('a draft that is deleted takes its editor along, whatever was changed in it', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('rowan')
  await openEditor(page)
  await species(page).fill('Kerrii')
  await button(page, 'Save and Quit').click()
  await expect(editor(page)).toHaveCount(0)
  // The form never shows the id of the draft, so it is looked up by the species that was typed.
  const draft = (await control.data('listings')).find(({ publicData }) => publicData.species === 'Kerrii')!
  await openEditor(page, { listingId: draft.id })
  // A change that is not saved must not bring up the question on leaving after the deletion.
  await species(page).fill('Carnosa')
  await button(page, 'Delete').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(editor(page)).toHaveCount(0)
  // The record is still found afterwards, marked as deleted, so the check looks for the mark and
  // not for an absence.
  expect((await control.data('listings')).find(({ id }) => id === draft.id)).toMatchObject({ deleted: true })
})

// Each key completes the title of a test, and its function is what the seller does after the lost
// answer. Both must end with the listing closed.
for (const [name, go] of Object.entries({
  'saves it as a draft is told that it is on sale, and can change or close it': async (page: Page) => {
    await button(page, 'Save and Quit').click()
    await expect(page.getByRole('alert')).toContainText('published already')
    await expect(button(page, 'SAVE')).toBeVisible()
    await button(page, 'Close listing').click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Close listing' }).click()
  },
  'deletes it takes it off sale': async (page: Page) => {
    await button(page, 'Close').click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  },
}))
  test(`whoever has published a plant without an answer and ${name}`, async ({ page, control, signedInAs }) => {
    await rememberPlant(control, 'sage')
    await signedInAs('sage')
    await openEditor(page)
    await addPhotos(page, 'leaf')
    await field(page, 'Price').fill('25')
    await agree(page)
    // The publication takes effect, but its answer is lost. The second rule keeps the app from
    // looking up how the listing stands, so the form cannot know that the plant is on sale.
    await control.fail({ path: '*/own_listings/publish_draft', drop: 'after' })
    await control.fail({ path: '*/own_listings/show', drop: 'before', times: 50 })
    await press(page, 'PUBLISH')
    await expect(page.getByRole('alert').last()).toBeVisible()
    await control.mend()
    const listed = () => listedBy(control, 'sage', 'Hoyas Sweetheart')
    // Makes sure that the plant really was published before the seller acts; otherwise the closed
    // state at the end would say little.
    expect(await listed()).toMatchObject([{ state: 'published' }])
    await go(page)
    await expect.poll(listed).toMatchObject([{ state: 'closed' }])
  })
