import type { Locator, Page } from '@playwright/test'
import type { Figure } from './figure.ts'
import { openEditor } from './openEditor.ts'
import { gallery, phonePage, slowDown } from './phonePage.ts'
import { keyTimer } from './timeKeys.ts'

const price = '12345.678901234567891'

const typing = (open: () => Promise<Page>, fieldOf: (page: Page) => Locator) => {
  const begin = async () => keyTimer(fieldOf(await open()))
  let opened: ReturnType<typeof begin> | undefined
  return async () => (await (opened ??= begin()))(price)
}

async function openForm() {
  const { app, page } = await phonePage()
  await openEditor(page, app)
  await slowDown(page)
  return page
}

export const typePrice: Figure = {
  name: 'Sell: key to digit of the price, beside it alone',
  unit: 'ms',
  limit: 2,
  ours: typing(openForm, page => page.getByLabel('Price', { exact: true })),
  reference: typing(
    () => gallery('SellingFields'),
    page => page.getByLabel('Price with cents'),
  ),
}
