import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, openByPush, openOver } from '../buyer.ts'
import { enterCard, signInThere } from '../byHand.ts'
import { agree, field, listedBy, press } from '../seller.ts'
import { chooseStart, describeShow, isPlanned, scheduleShow } from './show.ts'

const name = (page: Page) => field(page, 'Name your show')
const form = (page: Page) => page.getByRole('heading', { name: 'Schedule a Live Show' })
const plannedBy = async (control: Control, username: string, title: string) =>
  (await listedBy(control, username, title)).filter(({ publicData }) => publicData.type === 'live')

const day = 24 * 3_600_000
/** When it is next this time, in UTC. */
const next = (hour: number) => {
  const time = new Date().setUTCHours(hour, 30, 0, 0)
  return time > Date.now() ? time : time + day
}
for (const { zone, now, hour, start, isNextDay } of [
  // By UTC it is tomorrow there.
  { zone: 'America/New_York', now: next(1), hour: '10p', start: '10:00 PM', isNextDay: false },
  // And yesterday here.
  { zone: 'Australia/Sydney', now: next(20), hour: '1a', start: '1:00 AM', isNextDay: true },
])
  test.describe(`in ${zone}`, () => {
    test.use({ timezoneId: zone })
    const dayAt = (time: number) =>
      new Intl.DateTimeFormat('en-US', { timeZone: zone, weekday: 'long', month: 'long', day: 'numeric' }).format(time)

    test('the calendar begins today, and the show at the hour that was chosen there', async ({
      page,
      control,
      signedInAs,
    }) => {
      await control.advance(now - Date.now())
      await control.put('user', { privateData: { moderators: { moss: { id: 'moss' } } } }, 'holly')
      await signedInAs('holly')
      await openByPush(page, 'ScheduleNewLive')
      await button(page, /^Date, /).click()
      const open = page.getByRole('dialog').getByRole('button', { name: /day, /, disabled: false })
      await expect(open.first()).toHaveAccessibleName(dayAt(now))
      await page.keyboard.press('Escape')
      await describeShow(page, { name: ' Ferns at home ', photo: 'fern' })
      await chooseStart(page, hour, dayAt(now))
      await expect(button(page, /^Date, /)).toContainText(start)
      await press(page, 'Schedule')
      await isPlanned(page)
      const [show, ...others] = await plannedBy(control, 'holly', 'Ferns at home')
      expect(others).toEqual([])
      const { liveDateTimestamp = 0, ...publicData } = show!.publicData
      expect(publicData).toMatchObject({
        type: 'live',
        liveDate: new Date(liveDateTimestamp as number).toISOString(),
        moderators: { moss: { id: 'moss' } },
      })
      expect(show).toMatchObject({ title: 'Ferns at home', photos: ['fern'] })
      expect(dayAt(liveDateTimestamp as number)).toBe(dayAt(isNextDay ? now + day : now))
      expect(new Date(liveDateTimestamp as number).toLocaleTimeString('en-US', { timeZone: zone })).toBe(
        start.replace(' ', ':00 '),
      )
    })
  })

for (const tab of ['Live', 'Profile'])
  test(`the way back from a planned show leads to where its host was: ${tab}`, async ({
    page,
    control,
    signedInAs,
  }) => {
    await signedInAs('holly')
    await page.goto('/')
    const place = page.getByRole('tab', { name: tab, exact: true })
    await place.click()
    await openOver(page, 'ScheduleNewLive')
    await describeShow(page, { name: 'Ferns', hour: '9p' })
    await press(page, 'Schedule')
    await isPlanned(page)
    expect(await plannedBy(control, 'holly', 'Ferns')).toHaveLength(1)
    // The others, which begin earlier, push nothing out of view.
    await expect(button(page, /^Monstera night/)).toBeVisible()
    await isPlanned(page)
    await button(page, 'Back').click()
    await expect(place).toHaveAttribute('aria-selected', 'true')
  })

test('blanks are no name, and whoever leaves is asked first', async ({ page, signedInAs }) => {
  await signedInAs('holly')
  await openByPush(page, 'ScheduleNewLive')
  await expect(name(page)).toBeFocused()
  await name(page).fill('  ')
  await agree(page)
  await press(page, 'Schedule')
  await expect(page.getByText('This field is required.')).toBeVisible()
  await name(page).fill('Ferns')
  await press(page, 'Close')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click()
  await expect(form(page)).toHaveCount(0)
  await openOver(page, 'ScheduleNewLive')
  await expect(name(page)).toHaveValue('')
})

for (const [what, faultOf] of [
  ['is refused', (write: string) => ({ path: `*own_listings/${write}`, status: 503 })],
  ['gets lost', (write: string) => ({ path: `*own_listings/${write}`, drop: 'before' as const })],
  // Nor can anybody look then what has become of it.
  ['gets no answer', () => ({ path: '*own_listings/*', skip: 1, drop: 'after' as const })],
] as const)
  test(`one show is made, though each of its writes ${what} at first`, async ({ page, control, signedInAs }) => {
    await signedInAs('holly')
    await openByPush(page, 'ScheduleNewLive')
    await describeShow(page, { name: 'Ferns', hour: '9p', photo: 'fern' })
    for (const write of ['create_draft', 'publish_draft']) {
      await control.fail({ ...faultOf(write), times: 30 })
      await press(page, 'Schedule')
      await expect(page.getByRole('alert')).toBeVisible()
      await control.mend()
      await expect(name(page)).toHaveValue('Ferns')
    }
    await press(page, 'Schedule')
    await isPlanned(page)
    expect(await listedBy(control, 'holly', 'Ferns')).toMatchObject([{ state: 'published', photos: ['fern'] }])
  })

test('what was typed waits behind the sign-in and through a reload, for the same person', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('holly')
  await openByPush(page, 'ScheduleNewLive')
  await describeShow(page, { name: 'Ferns', hour: '9p', photo: 'fern' })
  await control.fail({ path: '*', times: 30, status: 401 })
  await press(page, 'Schedule')
  await expect(name(page)).toHaveCount(0)
  await control.mend()
  await signInThere(page, 'holly')
  await expect(name(page)).toHaveValue('Ferns')
  await expect(page.getByRole('radio', { name: /photo/ })).toBeVisible()

  page.on('dialog', dialog => void dialog.accept())
  await openByPush(page, 'ScheduleNewLive')
  await expect(name(page)).toHaveValue('Ferns')
  // Browsers forget a photo with its page.
  await expect(button(page, 'Add a photo')).toBeVisible()
  await press(page, 'Schedule')
  await isPlanned(page)
  expect(await plannedBy(control, 'holly', 'Ferns')).toHaveLength(1)
})

test('an edit reads the show first, and changes what the host has changed', async ({ page, control, signedInAs }) => {
  await signedInAs('holly')
  const listingId = await scheduleShow(page, control, { name: 'Ferns', hour: '9p', photo: 'fern' })
  const moderators = { moss: { id: 'moss' } }
  await control.put('listing', { description: 'All about ferns', publicData: { moderators } }, listingId)
  const [before] = await listedBy(control, 'holly', 'Ferns')

  await openByPush(page, 'ScheduleNewLive', { listingId })
  await expect(button(page, 'SAVE')).toBeDisabled()
  await button(page, /^Describe your show/).click()
  await field(page, 'Describe your show').fill('')
  await page.keyboard.press('Escape')
  await button(page, /^Remove photo/).click()
  await control.fail({ path: '*own_listings/update', status: 409 })
  await press(page, 'SAVE')
  await expect(page.getByRole('alert')).toBeVisible()
  await press(page, 'SAVE')
  await expect(form(page)).toHaveCount(0)
  const [after] = await listedBy(control, 'holly', 'Ferns')
  expect(after).toMatchObject({ photos: [], publicData: before!.publicData })
  expect(after!.description ?? '').toBe('')
})

test('a copy begins with the photo of its show, and is a show of its own', async ({ page, control, signedInAs }) => {
  await signedInAs('holly')
  const listingId = await scheduleShow(page, control, { name: 'Ferns', hour: '9p', photo: 'fern' })
  await openOver(page, 'ScheduleNewLive', { listingId, isCopy: true })
  await name(page).fill('Ferns again')
  await press(page, 'SAVE')
  await isPlanned(page)
  const [copy, first] = await listedBy(control, 'holly', 'Ferns')
  expect([copy, first]).toMatchObject([
    { title: 'Ferns again', photos: ['fern'] },
    { title: 'Ferns', photos: ['fern'] },
  ])
  expect(copy!.publicData.liveDate).toBe(first!.publicData.liveDate)
})

test('a show waits for the card of its host, and then goes by itself, as it is by then', async ({
  page,
  control,
  signedInAs,
}) => {
  await signedInAs('basil')
  await openByPush(page, 'ScheduleNewLive')
  await describeShow(page, { name: 'Ferns', hour: '9p' })
  await press(page, 'Schedule')
  const sheet = page.getByRole('dialog', { name: 'Save Your Payment Method' })
  await sheet.getByRole('button', { name: 'Close' }).last().click()
  await name(page).fill('Mosses')
  await press(page, 'Schedule')

  const enter = async (number?: string) => {
    await sheet.getByRole('button', { name: 'Save My Credit Card' }).click()
    await enterCard(page, number)
  }
  await enter('4000000000009995')
  await expect(sheet.getByRole('alert')).toContainText('not enough funds')
  expect(await plannedBy(control, 'basil', '')).toEqual([])
  await enter()
  await isPlanned(page)
  expect((await plannedBy(control, 'basil', '')).map(({ title }) => title)).toEqual(['Mosses'])
})
