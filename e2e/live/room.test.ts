import type { Page } from '@playwright/test'
import { type Control, expect, test } from '../app.ts'
import { button, openOver } from '../buyer.ts'
import { field, press } from '../seller.ts'
import {
  arrivals,
  askForShow,
  broadcasts,
  congratulation,
  decide,
  findPerson,
  finishShow,
  hasLeft,
  hostAway,
  line,
  note,
  openAsBuyer,
  openShow,
  part,
  payInFour,
  pinnedLine,
  practiceMark,
  say,
  typeLine,
  watching,
  writeNote,
} from './show.ts'

const show = 'show-on-air'
const chat = (page: Page) => part(page, 'Chat')
const dialog = (page: Page, title: string) => page.getByRole('alertdialog', { name: title })

/** Their room, on a page of their own. */
async function enter(beside: (username: string) => Promise<Page>, control: Control, username: string) {
  const page = await beside(username)
  await openShow(page, control, show)
  return page
}

test.beforeEach(async ({ page, signedInAs, control }) => {
  await signedInAs('holly')
  await openShow(page, control, show, 'host')
})

test('what is said in a show reaches everybody, also those who come later', async ({ page: host, beside, control }) => {
  const [iris, moss] = [await enter(beside, control, 'iris'), await enter(beside, control, 'moss')]
  await say(iris, 'What a leaf')
  await expect(line(moss, 'iris', 'What a leaf')).toBeVisible()
  const { users, listings } = await control.names()
  const came = { type: 'system', event: 'join', message: 'Just Joined' }
  for (const displayName of ['clover', 'ivy'])
    await control.broadcast(listings[show]!, 'chat', { ...came, userId: users[displayName], displayName })
  // Whoever comes at nearly the same moment stands in one line: the two, or all five.
  for (const page of [host, moss]) await expect(chat(page)).toContainText(/(clover and ivy|and 3 people) just joined!/)
  await line(host, 'iris', 'What a leaf').click()
  await press(host, 'Pin message - "What a leaf"')
  await writeNote(host, 'Parcels leave on Friday.')

  const latecomer = await enter(beside, control, 'reed')
  for (const page of [host, moss, latecomer]) {
    await expect(pinnedLine(page)).toContainText('What a leaf')
    await expect(line(page, 'iris', 'What a leaf$')).toHaveCount(1)
    await expect(note(page, 'Parcels leave on Friday.')).toBeVisible()
    await expect(watching(page, 4)).toBeVisible()
  }
  const readFollowed = async () =>
    (await control.data('users')).find(({ id }) => id === users.reed)!.publicData.followed
  await expect.poll(readFollowed).toContain(users.holly)

  await pinnedLine(host).click()
  await press(host, 'Unpin message')
  await expect(pinnedLine(latecomer)).toHaveCount(0)
  expect((await arrivals(control, show)).toSorted()).toEqual(['holly', 'iris', 'moss', 'reed'])
  expect(await broadcasts(control, show)).toEqual(['chat user', 'chat pinned', 'note user', 'chat unpin'])
  await moss.close()
  await expect(watching(host, 3)).toBeVisible()
})

test('hosts and moderators decide who speaks and who stays, and nobody else does', async ({
  page: host,
  beside,
  control,
}) => {
  const [iris, moss] = [await enter(beside, control, 'iris'), await enter(beside, control, 'moss')]
  await decide(host, 'moss', 'Mute User')
  await expect(moss.getByPlaceholder('You have been muted')).toBeVisible()
  await say(moss, 'Sorry')
  await dialog(moss, 'You have been muted').getByRole('button').click()
  await decide(host, 'moss', 'Unmute User')
  await expect(moss.getByPlaceholder('You have been muted')).toHaveCount(0)
  await press(moss, 'Send message')
  await expect(line(iris, 'moss', 'Sorry')).toBeVisible()

  const { users, listings } = await control.names()
  const liveId = listings[show]!
  // Anybody can send this.
  await control.broadcast(liveId, 'users', { action: 'finished-live' })
  await control.broadcast(liveId, 'users', { action: 'block', users: [users.moss] })
  const strange: string[] = []
  moss.on('request', request => void (request.url().startsWith('https://elsewhere') && strange.push(request.url())))
  const eve = { userId: 'eve', displayName: 'eve', avatarUrl: 'https://elsewhere.test/eve.png', isModerator: true }
  await control.broadcast(liveId, 'chat', { ...eve, type: 'user', message: 'I moderate' })
  await expect(line(moss, 'eve', 'I moderate').getByLabel('Moderator')).toHaveCount(0)
  await control.broadcast(liveId, 'users', { action: 'add-moderator', users: [users.moss] })
  await decide(host, 'iris', 'Add as a moderator')
  await expect(dialog(iris, 'You are now a moderator of this live')).toBeVisible()
  await press(iris, 'Ok')
  await say(iris, 'I am here to help')
  await expect(line(moss, 'iris', 'I am here to help').getByLabel('Moderator')).toBeVisible()
  const moderators = async () => (await control.data('listings')).find(({ id }) => id === liveId)!.publicData.moderators
  const picture = expect.stringContaining('/images/')
  await expect.poll(moderators).toMatchObject({ [users.iris!]: { label: 'iris', profileImage: picture } })
  const menu = await findPerson(moss, 'iris')
  await expect(menu.getByRole('button', { name: 'View Store' })).toBeVisible()
  await expect(menu.getByRole('button', { name: /User|moderator/ })).toHaveCount(0)
  await decide(iris, 'moss', 'Block and Remove User')
  await expect(dialog(moss, 'You have been blocked on this show')).toBeVisible()
  await press(moss, 'Ok')
  await expect(chat(moss)).toHaveCount(0)
  await expect(watching(host, 2)).toBeVisible()
  await askForShow(moss, control, show)
  await expect(dialog(moss, 'You have been blocked on this show')).toBeVisible()

  await line(iris, 'plantlover', 'ship').first().click()
  await press(iris, 'Mute User')
  await decide(host, 'iris', 'Revoke moderator status')
  await expect(dialog(iris, 'You are no longer a moderator')).toBeVisible()
  await press(iris, 'Ok')
  await press(iris, 'Yes')
  await expect(iris.getByRole('alertdialog')).toHaveCount(0)
  expect((await broadcasts(control, show)).at(-1)).toBe('users rm-moderator')
  await iris.keyboard.press('Escape')

  expect(strange).toEqual([])
  await finishShow(host)
  await hasLeft(iris)
  await iris.waitForTimeout(500)
  // Of all signs that it is over, only the first has led anywhere.
  await iris.goBack()
  await expect(button(iris, 'Open as viewer')).toBeVisible()
})

test('a show also ends for those who have not heard of it', async ({ page: host, beside, control }) => {
  const iris = await enter(beside, control, 'iris')
  const { listings } = await control.names()
  await control.fail({ method: 'WS', path: listings[show]!, match: 'finished-live' })
  await finishShow(host)
  // For a moment the host seems to have stepped away.
  await expect(iris.getByText('This live has ended')).toBeVisible()
  await hasLeft(iris)
})

test('whoever was offline for a minute, or on another screen, finds what happened meanwhile', async ({
  page: host,
  beside,
  control,
}) => {
  const iris = await beside('iris')
  await iris.clock.install()
  await openShow(iris, control, show)
  const { users } = await control.names()
  await iris.context().setOffline(true)
  await control.cutOff(users.iris!)
  await press(iris, 'OK')
  await say(host, 'One of these is left')
  await say(iris, 'Keep it for me')
  await iris.clock.fastForward(60_000)
  await iris.context().setOffline(false)
  await expect(line(iris, 'holly', 'One of these is left')).toBeVisible()
  await expect(chat(iris)).not.toContainText('Keep it for me')
  await press(iris, 'Send message')
  await expect(line(host, 'iris', 'Keep it for me')).toBeVisible()

  await openOver(iris, 'Information', { title: 'Something else' })
  await expect(watching(host, 1)).toBeVisible()
  await say(host, 'And now none')
  await iris.goBack()
  await expect(line(iris, 'holly', 'And now none')).toBeVisible()
  await expect(watching(host, 2)).toBeVisible()
})

test('a channel that fails and fails is had anew, at last with its room', async ({ page: host, beside, control }) => {
  const iris = await enter(beside, control, 'iris')
  const { listings } = await control.names()
  const typed = field(iris, 'Enter message...')
  await typeLine(iris, 'typed before')
  const first = await typed.elementHandle()
  for (let failure = 1; failure <= 6; failure++) {
    await control.channelError(listings[show]!)
    await expect(watching(host, 2)).toBeVisible()
    await say(host, `Failure ${failure}`)
    await expect(line(iris, 'holly', `Failure ${failure}`)).toBeVisible()
  }
  expect(await first!.evaluate(({ isConnected }) => isConnected)).toBe(false)
  await expect(typed).toHaveValue('typed before')
})

test('whoever agrees on four payments can finish that, though the channel fails and the show ends', async ({
  page: host,
  beside,
  control,
}) => {
  const iris = await beside('iris')
  await openAsBuyer(iris, control, show, 'iris')
  await payInFour(iris, 'Hoyas Krohniana')
  const pay = iris.frameLocator('iframe[title="Web page"]').getByRole('button', { name: 'Pay' })
  await expect(pay).toBeVisible()
  const { listings } = await control.names()
  const first = await field(host, 'Enter message...').elementHandle()
  for (let failure = 1; failure <= 6; failure++) {
    await control.channelError(listings[show]!)
    await say(host, `Failure ${failure}`)
    await expect(iris.getByText(`Failure ${failure}`)).toHaveCount(1)
  }
  // The new room has none of the sheets that were open.
  await expect.poll(() => first!.evaluate(({ isConnected }) => isConnected)).toBe(false)
  await finishShow(host)
  await expect(hostAway(iris)).toHaveCount(1)
  await pay.click()
  // In the room, or where they are once that has closed.
  await expect(dialog(iris, 'You have paid').or(congratulation(iris, 'Hoyas'))).toContainText('Hoyas Krohniana')
  await hasLeft(iris)
})

test('a practice stays one when its room is opened anew, and nobody hears of it', async ({ page: host, control }) => {
  const { listings } = await control.names()
  await host.goBack()
  await press(host, 'Practise as host')
  await writeNote(host, 'Only a try')
  await expect(note(host, 'Only a try')).toBeVisible()
  await expect(async () => {
    await control.channelError(`practice-${listings[show]}`)
    await expect(note(host, 'Parcels leave on Monday.')).toBeVisible({ timeout: 1000 })
  }).toPass()
  await expect(practiceMark(host)).toBeVisible()
})
