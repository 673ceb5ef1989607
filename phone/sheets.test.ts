import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

test.runIf(isAndroid)(
  'of the sheets of a screen the back button closes the topmost, also after a page above them',
  async ({ openPhone }) => {
    const somebody = openPhone()
    /** The sheets that are there, by what stands in them alone. */
    const sheets = () => ['A page', 'Row 1'].filter(text => somebody.read().split(' | ').includes(text))
    await somebody.sees('Trending Plants')
    somebody.opens('Gallery', { section: 'ScreenSheets' })
    await somebody.press('Small')
    await expect.poll(sheets).toEqual(['A page'])
    await somebody.press('List instead')
    await expect.poll(sheets).toEqual(['Row 1'])
    await somebody.press('Small')
    await expect.poll(sheets).toEqual(['A page', 'Row 1'])
    await somebody.press('A page')
    await somebody.sees('A page above')
    for (const left of [['A page', 'Row 1'], ['Row 1'], []]) {
      somebody.phone.goBack()
      await expect.poll(sheets).toEqual(left)
    }
    expect(somebody.read()).toContain('several at once')
  },
)

test.runIf(!isAndroid)(
  'whoever pulls a sheet down does not pull away the page on which it lies',
  async ({ openPhone }) => {
    const somebody = openPhone()
    const reach = () => [...somebody.phone.device.holds.values()].at(-1)
    const isUsual = () => expect.poll(reach).toBeGreaterThan(100)
    await somebody.sees('Trending Plants')
    somebody.opens('Gallery', { section: 'ScreenSheets' })
    await somebody.sees('several at once')
    await isUsual()
    await somebody.press('Small')
    await expect.poll(reach).toBe(0)
    await somebody.escapes('Small')
    await isUsual()
  },
)

test.for([
  { what: 'opens its page over them', beneath: 'My Feed' },
  { what: 'goes back to its page beneath them', beneath: 'Help Center' },
  { what: 'goes back to its page where nothing moves', beneath: 'Help Center', isStill: true },
  { what: 'first asks whoever has typed', beneath: 'Help Center', bid: '20' },
])('a push that is pressed over two sheets $what', async ({ beneath, isStill, bid }, { openPhone }) => {
  const fern = openPhone({ isStill, storage: await sessionOf('fern') })
  await fern.sees('My Feed')
  if (beneath === 'Help Center') fern.opens('FAQ')
  await fern.sees(beneath)
  fern.opens('EditListingOnlyStep', { isListingAuction: true })
  if (bid) await fern.type('Starting bid', bid)
  await fern.press(/^Auction end date/)
  await fern.press(/day, \w+ 28$/)
  await fern.press(/^Hour/)
  await fern.sees('2 pm')
  fern.opens('FAQ')
  if (bid) await fern.press('Delete')
  await fern.press('Contact')
  if (beneath === 'Help Center') return
  await fern.press('Close')
  await fern.press(/^Auction end date/)
})

test('a sheet that comes by itself waits until the photo library has closed', async ({ openPhone }) => {
  const { promise: choice, resolve: choose } = Promise.withResolvers<void>()
  const fern = openPhone({ choice, storage: await sessionOf('fern'), link: 'fernquill.me://shop/fern' })
  await fern.press('Edit')
  await fern.press('Choose from library')
  fern.opens('SelectIdentityDocument')
  await fern.waits()
  choose()
  await fern.sees("It's a safe place!")
  await fern.press('NEXT')
  await fern.press('Import an image')
})
