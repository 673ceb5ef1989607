import type { Locator } from '@playwright/test'

declare global {
  /** Milliseconds from each key until its letter was painted. */
  var painted: number[]
}

/** Runs in the page. */
function watchKeys() {
  globalThis.painted = []
  const field = document.activeElement as HTMLInputElement
  const watch = ({ key }: KeyboardEvent) => {
    // The field is emptied by a key, too.
    if (key.length > 1) return
    const begun = performance.now()
    const before = field.value
    const look = () => {
      // The frame is painted before the next task.
      if (field.value === before) requestAnimationFrame(look)
      else setTimeout(() => painted.push(performance.now() - begun))
    }
    requestAnimationFrame(look)
  }
  field.addEventListener('keydown', watch)
}

/** Gives the way to type into a field, which tells how long a letter takes on average. */
export async function keyTimer(field: Locator) {
  const page = field.page()
  await field.focus()
  await page.evaluate(watchKeys)
  return async (text: string) => {
    await field.fill('')
    await page.evaluate(() => void (painted.length = 0))
    await page.keyboard.type(text, { delay: 100 })
    await page.waitForFunction(keys => painted.length === keys, text.length)
    const taken = await page.evaluate(() => painted)
    return taken.reduce((sum, one) => sum + one, 0) / taken.length
  }
}
