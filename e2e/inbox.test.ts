import type { Page } from '@playwright/test'
import { createClient } from '../services/testing.ts'
import { type Control, expect, openLink, push, test } from './app.ts'
import { signInThere } from './byHand.ts'

/** What is read of the inbox alone: other requests for orders have no such pages. */
const inbox = { path: '*/transactions/query', match: '"per_page":"50"' }

const tab = (page: Page) => page.getByRole('tab', { name: 'Messages' })
/** Conversations, from the top. */
const rows = (page: Page) => page.getByRole('button').filter({ hasText: ' • ' })
const row = (page: Page, plant: string) => rows(page).filter({ hasText: plant })
const unread = { name: 'Unread' }

async function openInbox(page: Page) {
  await page.goto('/')
  await tab(page).click()
  await expect(page.getByRole('heading', { name: 'My Messages' })).toBeVisible()
}

async function write(origin: string, username: string, transactionId: string, content: string) {
  const { client, signIn } = createClient(origin)
  await signIn(username)
  await client.messages.send({ transactionId, content })
}

const titleOf = async (control: Control, order: string) => {
  const { orders } = await control.names()
  const { listingId } = (await control.data('orders')).find(({ id }) => id === orders[order])!
  return (await control.data('listings')).find(({ id }) => id === listingId)!.title
}

test('what is written meanwhile shows by itself, in the list and on the tab, on both sides', async ({
  page,
  control,
  signedInAs,
  beside,
  origin,
}) => {
  const { orders } = await control.names()
  const disputed = await titleOf(control, 'order-disputed')
  await signedInAs('iris')
  await page.clock.install()
  await openInbox(page)
  await expect(rows(page).first().getByRole('img', unread)).toBeVisible()
  await expect(row(page, disputed)).toHaveCount(0)

  // No push tells her.
  await write(origin, 'fern', orders['order-disputed']!, 'I am sorry to hear that.')
  await page.clock.fastForward(76_000)
  await expect(row(page, disputed).getByRole('img', unread)).toBeVisible()
  await expect(tab(page)).toContainText('2')

  const seller = await beside('fern')
  await openInbox(seller)
  await expect(row(seller, disputed).getByRole('img', unread)).toHaveCount(0)
  await write(origin, 'iris', orders['order-disputed']!, 'Thank you.')
  await push(seller, 'shown', { title: 'Iris wrote to you' })
  await expect(row(seller, disputed).getByRole('img', unread)).toBeVisible()
  await expect(tab(seller)).toContainText('2')
})
