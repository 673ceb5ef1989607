import { expect } from 'vitest'
import { isAndroid, test } from './app.ts'

test.runIf(isAndroid)(
  'of the sheets of a screen the back button closes the topmost, also after a page above them',
  async ({ openPhone }) => {
    const somebody = openPhone()
    await somebody.sees('Trending Plants')
    somebody.opens('Gallery', { section: 'ScreenSheets' })
    await somebody.press('Small')
    await somebody.press('List')
    await somebody.sees('Row 1')
    await somebody.press('Small')
    await somebody.press('A page')
    await somebody.sees('A page above')
    somebody.phone.goBack()
    await somebody.waits()
    expect(somebody.read()).toContain('Row 1')
    somebody.phone.goBack()
    await somebody.waits()
    expect(somebody.read()).not.toContain('Row 1')
    expect(somebody.read()).toContain('several at once')
  },
)
