import type { Locator, Page } from '@playwright/test'
import { type Control, expect, push, test } from './app.ts'
import { button, openPlant } from './buyer.ts'
import { openOrder } from './order.ts'

const plant = async (control: Control) => `/l/${(await control.names()).listings['pink-princess']}`
const open = (page: Page, screen: string) => push(page, 'click', { additionalData: { screen } })

/** What a key reaches on each screen before it comes to anything that scrolls. */
const screens = [
  { screen: 'Discover', at: () => '/', stops: [/^Search for Genus/, 'Monsteras with character'] },
  { screen: 'a plant', at: plant, stops: ['Back', 'Report', 'Offer', 'Buy $55', /, photo 1 of 4$/] },
  { screen: 'a seller', at: () => '/shop/rowan', stops: ['Close', 'more', 'Share', 'Follow'] },
  { screen: 'search results', at: () => '/marketplace?keywords=hoya', stops: ['Back', /, hoya$/, 'Share', 'Filters'] },
  { screen: 'the map of shops', opens: 'DropOffMap', at: () => '/', stops: ['Close', 'Leaf Corner'] },
]

for (const { screen, at, opens, stops } of screens)
  test(`the keyboard comes to the bars of ${screen} first`, async ({ page, control }) => {
    await page.goto(await at(control))
    if (opens) {
      await expect(page.getByRole('tab', { name: 'Discover' })).toBeVisible()
      await open(page, opens)
    }
    const shown = page.locator(':not([inert] *)')
    const named = (name: string | RegExp) => page.getByRole('button', { name }).or(page.getByRole('link', { name }))
    // What stands in for a screen that still loads takes the focus along when it goes.
    for (const name of stops) await expect(shown.and(named(name)).first()).toBeVisible()
    for (const name of stops) {
      await page.keyboard.press('Tab')
      await expect(page.locator(':focus')).toHaveAccessibleName(name)
    }
  })

for (const [plant, opener] of [
  ['auction-running', 'Place bid'],
  ['pink-princess', 'Offer'],
] as const)
  test(`after a rate is chosen, "${opener}" goes on where the button for it was`, async ({
    page,
    control,
    signedInAs,
  }) => {
    await signedInAs('iris')
    await openPlant(page, control, plant)
    for (const name of [opener, 'Select a shipping rate', 'Continue', 'Select USPS Priority Mail $12.50'])
      await button(page, name).press('Enter')
    await expect(button(page, /^Change my address/)).toBeFocused()
  })

test('a long list that one searches is a single stop on the way to the button below it', async ({
  page,
  signedInAs,
}) => {
  await signedInAs('iris')
  await page.goto('/')
  await page.getByRole('link', { name: 'Follow', exact: true }).press('Enter')
  await page.getByRole('searchbox').fill('a')
  await expect(page.getByRole('checkbox', { name: 'Abelmoschus' })).toBeVisible()
  await button(page, 'Follow All').focus()
  for (const name of ["Curate iris's Feed", 'Done']) {
    await page.keyboard.press('Tab')
    await expect(page.locator(':focus')).toHaveAccessibleName(name)
  }
})

test('arrow keys go round among radio buttons, and choose none', async ({ page, control, signedInAs }) => {
  await signedInAs('iris')
  await openOrder(page, control, 'order-delivered')
  await button(page, 'Dispute').press('Enter')
  const answers = page.getByRole('radiogroup').first()
  const [yes, no] = ['yes', 'no'].map(name => answers.getByRole('radio', { name })) as [Locator, Locator]
  await expect(no).toBeChecked()
  await no.press('ArrowDown')
  await expect(yes).toBeFocused()
  await expect(yes).not.toBeChecked()
  await yes.press('Space')
  await expect(yes).toBeChecked()
  await yes.press('ArrowLeft')
  await expect(no).toBeFocused()
})
