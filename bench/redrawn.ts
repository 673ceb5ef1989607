import { expect, type Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { phonePage } from './phonePage.ts'

/** What React keeps of a component on the page. */
interface Fiber {
  readonly alternate: Fiber | null
  readonly child: Fiber | null
  readonly sibling: Fiber | null
  readonly flags: number
  readonly memoizedProps: {
    readonly id?: string
    readonly name?: unknown
    readonly label?: unknown
    readonly message?: { readonly _id?: string }
    readonly 'aria-label'?: string
  } | null
}
declare global {
  var drawn: Set<string>
}

/**
 * Runs in the page, before React: it tells its developer tools of every change, and what it drew for that. With the name
 * of a region all counts that is drawn outside of it.
 */
export function listen(region?: string) {
  const wasDrawn = 1
  globalThis.drawn = new Set()
  const look = (now: Fiber) => {
    const { id, name, label, message, 'aria-label': own } = now.memoizedProps ?? {}
    if (region && own === region) return
    if (now.flags & wasDrawn) {
      if (region) drawn.add(`${drawn.size}`)
      if (id?.startsWith('result ')) drawn.add(id)
      if (name && label) drawn.add(`field ${name}`)
      if (message) drawn.add(`message ${message._id}`)
    }
    // The same child as before: React did not go any further.
    if (now.child === now.alternate?.child) return
    for (let child = now.child; child; child = child.sibling) look(child)
  }
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_: number, { current }: { current: Fiber }) => look(current),
      onCommitFiberUnmount: () => {},
    },
  })
}

/** How much is drawn for what somebody does. */
export async function countDrawn(page: Page, act: () => Promise<unknown>) {
  await page.evaluate(() => drawn.clear())
  await act()
  return page.evaluate(() => drawn.size)
}

async function open(section: string) {
  const { app, page } = await phonePage()
  await page.addInitScript(listen)
  await page.goto(`${app}/components/${section}`)
  return page
}

async function openList() {
  const page = await open('Results')
  await page.getByRole('button', { name: 'Our list' }).tap()
  await page.getByRole('button', { name: /^Hoya 6,/ }).waitFor()
  return page
}
let opened: Promise<Page> | undefined

async function cardsDrawn() {
  const page = await (opened ??= openList())
  const first = page.getByRole('button', { name: /^Hoya 1,/ })
  const before = await first.getAttribute('aria-label')
  return countDrawn(page, async () => {
    await page.getByRole('button', { name: 'Reduce the first price' }).tap()
    await expect(first).not.toHaveAttribute('aria-label', before!)
  })
}

/** One listing of a list gets another price. */
export const redrawn: Figure = {
  name: 'Results: cards drawn for one changed listing',
  unit: '',
  limit: 1,
  isSteady: true,
  ours: cardsDrawn,
  reference: () => 1,
}

async function fieldsDrawn() {
  const page = await open('Fields')
  const name = page.getByRole('textbox', { name: 'Name' }).first()
  await name.focus()
  return countDrawn(page, async () => {
    await page.keyboard.press('M')
    await expect(name).toHaveValue('M')
  })
}

/** Somebody types into one of the eleven fields of a form. */
export const redrawnFields: Figure = {
  name: 'Form: fields drawn for one key',
  unit: '',
  limit: 1,
  isSteady: true,
  ours: fieldsDrawn,
  reference: () => 1,
}
