import type { Page } from '@playwright/test'
import { type Control, expect, push, test } from './app.ts'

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
