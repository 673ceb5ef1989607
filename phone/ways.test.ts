import { expect } from 'vitest'
import { isAndroid, sessionOf, test } from './app.ts'

test('a link starts the app on its page, and others follow while it runs', async ({ openPhone }) => {
  const somebody = openPhone({ link: 'fernquill.me://shop/rowan' })
  await somebody.sees('Member since July, 2024')
  somebody.phone.openLink('fernquill.me://membership')
  await somebody.sees('Billed monthly')
})

test.runIf(isAndroid)('the back button leads to what lies beneath, and then out of the app', async ({ openPhone }) => {
  const somebody = openPhone({ link: 'fernquill.me://shop/rowan' })
  await somebody.sees('Member since July, 2024')
  somebody.phone.goBack()
  await somebody.sees('Trending Plants')
  expect(somebody.phone.device.outside).toEqual([])
  somebody.phone.goBack()
  expect(somebody.phone.device.outside).toEqual(['the home screen'])
})

test('a push opens its page when it is pressed, as does the banner of one that comes meanwhile', async ({
  openPhone,
  control,
}) => {
  const somebody = openPhone()
  await somebody.sees('Trending Plants')
  somebody.phone.push('click', { additionalData: { screen: 'FAQ' } })
  await somebody.sees('Help Center')

  const { users } = await control.names()
  const additionalData = { screen: 'UserProfile', userId: users.rowan }
  somebody.phone.push('shown', { title: 'Rowan has new plants', additionalData })
  await somebody.press(/Rowan has new plants/)
  await somebody.sees('Member since July, 2024')
})

test.runIf(!isAndroid)('whoever has no back button comes back from the question to the form', async ({ openPhone }) => {
  const rowan = openPhone({ storage: await sessionOf('rowan') })
  await rowan.sees('My Feed')
  rowan.opens('EditListingOnlyStep')
  await rowan.type('Species or Tradename', 'Kerrii')
  await rowan.press('Close')
  await rowan.sees('Would you like to close and delete this listing?')
  await rowan.press('Cancel')
  await rowan.waits()
  expect(rowan.read()).toContain('Sell Plant')
  expect(rowan.read()).not.toContain('Would you like')
})

test.runIf(isAndroid)(
  'the back button closes one sheet after the other, and asks before a changed form is lost',
  async ({ openPhone }) => {
    const rowan = openPhone({ storage: await sessionOf('rowan') })
    await rowan.sees('My Feed')
    rowan.opens('EditListingOnlyStep', { isListingAuction: true })
    await rowan.type('Species or Tradename', 'Kerrii')
    await rowan.press(/^Auction end date/)
    await rowan.press(/day, \w+ 28$/)
    await rowan.press(/^Hour/)
    for (const inSheet of ['2 pm', 'Hour']) {
      await rowan.sees(inSheet)
      rowan.phone.goBack()
      await expect.poll(rowan.read).not.toContain(inSheet)
    }
    rowan.phone.goBack()
    await rowan.sees('Would you like to close and delete this listing?')
    await rowan.press('Delete')
    await rowan.waits()
    expect(rowan.read()).not.toContain('Sell Plant')
  },
)
