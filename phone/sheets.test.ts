import { expect } from 'vitest'
import { isAndroid, test } from './app.ts'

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
