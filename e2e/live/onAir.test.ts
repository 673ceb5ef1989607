import { comeBack, expect, test } from '../app.ts'
import { button, openByPush, openOver } from '../buyer.ts'
import { press } from '../seller.ts'
import { hasLeft, timeOnAir } from './show.ts'

test('"Go live" leads a host back into the room in which they are on air', async ({ page, signedInAs, control }) => {
  await signedInAs('holly')
  const liveId = (await control.names()).shows['show-on-air']!
  const stretches = async () =>
    (await control.data('listings')).find(({ id }) => id === liveId)!.publicData.liveTimeHistory
  await openByPush(page, 'EditLiveSession', { liveId })
  await press(page, 'Go live')
  await expect.poll(stretches).toHaveLength(1)
  await page.getByPlaceholder('Enter message...').fill('Half a line')
  await openOver(page, 'EditLiveSession', { liveId })
  await press(page, 'Go live')
  await expect(timeOnAir(page)).toBeVisible()
  await expect(page.getByPlaceholder('Enter message...')).toHaveValue('Half a line')
  expect(await stretches()).toHaveLength(1)
  await page.goBack()
  await expect(button(page, 'Go live')).toBeVisible()
})

test('a notification takes no host off air unless they mean it', async ({ page, signedInAs, control }) => {
  await signedInAs('holly')
  const { shows } = await control.names()
  await openByPush(page, 'EditLiveSession', { liveId: shows['show-on-air'] })
  await press(page, 'Go live')
  await expect(timeOnAir(page)).toBeVisible()
  const answer = (yesOrNo: string) =>
    page
      .getByRole('alertdialog', { name: 'You are on air. Leave your viewers?' })
      .getByRole('button', { name: yesOrNo })
      .click()
  await openOver(page, 'LiveSession', { liveId: shows['show-replay'] })
  await answer('No')
  await openOver(page, 'MyFeed')
  await answer('No')
  await expect(timeOnAir(page)).toBeVisible()
  await openOver(page, 'MyFeed')
  await answer('Yes')
  await hasLeft(page)
  await expect(page.getByRole('tab', { name: 'My Feed', selected: true })).toBeVisible()
})

test('a finished show goes on air again only if its host means it, and a deleted one has no page any more', async ({
  page,
  signedInAs,
  control,
}) => {
  await signedInAs('holly')
  const liveId = (await control.names()).shows['show-replay']!
  const isFinished = async () => (await control.data('listings')).find(({ id }) => id === liveId)!.publicData.isFinished
  await openByPush(page, 'EditLiveSession', { liveId })
  const question = page.getByRole('alertdialog', { name: 'This live has ended. Go live with it again?' })
  await press(page, 'Go live')
  await question.getByRole('button', { name: 'No' }).click()
  await expect(question).toHaveCount(0)
  expect(await isFinished()).toBe(true)
  await press(page, 'Go live')
  await question.getByRole('button', { name: 'Yes' }).click()
  await expect(timeOnAir(page)).toBeVisible()
  await expect.poll(isFinished).toBe(false)

  await page.goBack()
  await button(page, 'Go live').waitFor()
  await control.put('listing', { deleted: true }, 'show-replay')
  await comeBack(page)
  await page
    .getByRole('alertdialog', { name: 'This show is no longer here' })
    .getByRole('button', { name: 'Ok' })
    .click()
  await expect(button(page, 'Go live')).toHaveCount(0)
})
