import { type Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { ordersOf } from '../buyer.ts'
import { press } from '../seller.ts'
import {
  answerYes,
  broadcasts,
  buy,
  changePrice,
  congratulation,
  hasLeft,
  openAsBuyer,
  openShow,
  openStore,
  pin,
  preparePlants,
} from './show.ts'

const question = (page: Page) => page.getByRole('alertdialog', { name: /^Are you sure you want to purchase/ })
const confirm = '*/payment_intents/*/confirm'

test('a yes buys the plant and pays the sum that the question has named, whatever has come on screen since', async ({
  page: iris,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const [host, tablet] = [await beside('holly'), await beside('holly')]
  await Promise.all([
    openShow(host, control, 'show-on-air', 'host'),
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    preparePlants(tablet, control, 'show-on-air'),
  ])
  await pin(host, 'Anthurium Veitchii')
  await press(iris, 'Buy $60')
  await expect(question(iris)).toContainText('Anthurium Veitchii')
  await changePrice(tablet, 'Anthurium Veitchii', 45)
  await pin(host, 'Scindapsus Moonlight')
  await expect(iris.getByText('Buy $20')).toBeVisible()

  await answerYes(iris, '$72.50')
  await expect(question(iris)).toContainText('Anthurium Veitchii')
  await expect(question(iris)).toContainText('The plant or its price has changed.')
  expect(await ordersOf(control, 'live-large')).toEqual([])
  await expect(question(iris)).toContainText('You pay $57.50')
  // The second of two quick taps opens nothing that lies beneath.
  await iris.getByRole('button', { name: 'Yes' }).dblclick()
  await expect(congratulation(iris, 'Anthurium Veitchii')).toBeVisible()
  await expect(iris.getByRole('dialog')).toHaveCount(0)
  expect(await ordersOf(control, 'live-large')).toMatchObject([{ state: 'purchased', charges: [5750] }])
  expect(await ordersOf(control, 'live-small-2')).toEqual([])
})

test('of two who want the last one, one gets it, and the other reads that it is gone', async ({
  page: iris,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const moss = await beside('moss')
  await Promise.all([
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    openAsBuyer(moss, control, 'show-on-air', 'moss'),
  ])
  for (const page of [iris, moss]) {
    const store = await openStore(page)
    await store.getByRole('button', { name: 'Buy now: Anthurium Veitchii' }).click()
  }
  await answerYes(iris)
  await expect(congratulation(iris, 'Anthurium Veitchii')).toBeVisible()
  await answerYes(moss)
  await expect(
    moss.getByText('Somebody else was quicker: this plant has just been sold. Nothing was charged.').first(),
  ).toBeVisible()
  const orders = await ordersOf(control, 'live-large')
  expect(orders.flatMap(({ charges }) => charges)).toEqual([7250])
})

test('where the show ends meanwhile, a payment is told wherever its buyer is, and a late yes buys nothing', async ({
  page: iris,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const moss = await beside('moss')
  await Promise.all([
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    openAsBuyer(moss, control, 'show-on-air', 'moss'),
  ])
  await control.fail({ path: confirm, held: true })
  await buy(iris, 'Hoyas Krohniana')
  await expect.poll(() => control.requests(confirm)).toHaveLength(1)
  // Nothing else can be bought until that is over.
  const store = await openStore(iris)
  await expect(store.getByRole('button', { name: /^(Buy now|Pay In 4): Scindapsus/, disabled: true })).toHaveCount(2)
  await store.getByRole('tab', { name: 'Shop' }).click()
  await (await openStore(moss)).getByRole('button', { name: 'Buy now: Scindapsus Moonlight' }).click()
  await expect(question(moss)).toBeVisible()

  const { shows } = await control.names()
  await control.put('listing', { publicData: { isFinished: true } }, 'show-on-air')
  await control.broadcast(shows['show-on-air']!, 'users', { action: 'finished-live' })
  for (const page of [iris, moss]) await hasLeft(page)
  await answerYes(moss)
  await expect(moss.getByRole('alertdialog', { name: 'Nothing was bought' })).toBeVisible()
  await control.release()
  await expect(iris.getByRole('alertdialog', { name: 'You have paid' })).toContainText('Hoyas Krohniana')
  expect(await ordersOf(control, 'live-small')).toMatchObject([{ state: 'purchased', charges: [3250] }])
  expect(await ordersOf(control, 'live-small-2')).toEqual([])
})

test("a plant of the host's shop costs its bare price in a show, and brings no other along", async ({
  page: iris,
  signedInAs,
  control,
}) => {
  await signedInAs('iris')
  const shipsFree = { author: 'holly', price: 5050, stock: 1, publicData: { genus: 'ficus', species: 'Petiolaris' } }
  const publicData = { ...shipsFree.publicData, ownPlatformShipping: true, currentAmount: 5050 }
  await control.put('listing', { ...shipsFree, publicData }, 'shop-fig')
  await openAsBuyer(iris, control, 'show-on-air', 'iris')
  const store = await openStore(iris)
  await store.getByRole('tab', { name: 'Shop' }).click()
  await expect(store.getByRole('button', { name: /Petiolaris 🌱, \$50\.50, (?!Sold out)/ })).toBeVisible()
  await store.getByRole('button', { name: /^Buy now: .*Petiolaris/ }).click()
  await answerYes(iris, '$50.50. Shipping is free.')
  await expect(congratulation(iris, 'Ficus Petiolaris')).toBeVisible()
  await expect(store.getByRole('button', { name: /Petiolaris 🌱, \$50\.50, Sold out/ })).toBeVisible()

  await store.getByRole('tab', { name: 'All Listings' }).click()
  await buy(iris, 'Hoyas Krohniana', '$32.50')
  await expect(congratulation(iris, 'Hoyas Krohniana')).toBeVisible()
  expect(await ordersOf(control, 'shop-fig')).toMatchObject([{ state: 'purchased', charges: [5050] }])
})

test('a moderator brings plants on screen from the store, and starts their auction there', async ({
  page: iris,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('iris')
  const moss = await beside('moss')
  const { users } = await control.names()
  const moderators = { [users.iris!]: { id: users.iris, type: 'user' } }
  await control.put('listing', { publicData: { moderators } }, 'show-on-air')
  await Promise.all([openShow(iris, control, 'show-on-air'), openShow(moss, control, 'show-on-air')])
  await press(iris, 'Ok')
  const store = await openStore(iris)
  await store.getByRole('button', { name: 'Pin Anthurium Veitchii 🌱' }).click()
  await expect(moss.getByRole('button', { name: 'Buy $60' })).toBeVisible()
  await expect(store.getByRole('button', { name: /^Buy now/ })).toHaveCount(0)

  await store.getByRole('tab', { name: 'Auctions' }).click()
  await store.getByRole('button', { name: 'Pin Philodendron Verrucosum 🌱' }).click()
  await expect(moss.getByRole('button', { name: 'Buy $60' })).toHaveCount(0)
  const onScreen = store.getByRole('region', { name: 'On screen: Philodendron Verrucosum' })
  await onScreen.getByRole('button', { name: 'Start Auction' }).click()
  await expect(onScreen.getByRole('button')).toHaveCount(0)
  // While it runs, nothing takes its place.
  await store.getByRole('tab', { name: 'Sales' }).click()
  await store.getByRole('button', { name: 'Pin Anthurium Veitchii 🌱' }).click()
  await expect(iris.getByRole('alertdialog', { name: "There's an existing auction running" })).toBeVisible()
  expect((await broadcasts(control, 'show-on-air')).filter(said => said === 'listings pin')).toHaveLength(2)
})
