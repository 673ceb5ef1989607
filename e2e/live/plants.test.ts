import { expect, test } from '../app.ts'
import { ordersOf } from '../buyer.ts'
import { press } from '../seller.ts'
import {
  addPlant,
  answerYes,
  changePrice,
  congratulation,
  openAsBuyer,
  openShow,
  openStore,
  part,
  pin,
  preparePlants,
  removePlant,
  seeInStore,
} from './show.ts'

test('viewers see plants come, change their price and go, and buy at what they read', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  await signedInAs('holly')
  const [iris, tablet] = [await beside('iris'), await beside('holly')]
  await Promise.all([
    openShow(host, control, 'show-on-air', 'host'),
    openAsBuyer(iris, control, 'show-on-air', 'iris'),
    preparePlants(tablet, control, 'show-on-air'),
  ])
  await pin(host, 'Anthurium Veitchii')
  await expect(part(iris, 'On screen')).toContainText(/Anthurium Veitchii.*\$60/)

  await changePrice(tablet, 'Anthurium Veitchii', 45)
  await expect(iris.getByRole('button', { name: 'Buy $45' })).toBeVisible()

  const { shows, users } = await control.names()
  await control.fail({ method: 'JOIN', path: shows['show-on-air']!, held: true, times: 99 })
  await control.cutOff(users.iris!)
  await (await openStore(iris)).getByRole('button', { name: 'Buy now: Anthurium Veitchii' }).click()
  await changePrice(tablet, 'Anthurium Veitchii', 50)
  await expect(part(host, 'On screen')).toContainText('$50')
  await answerYes(iris, '$57.50')
  await expect(iris.getByRole('alertdialog')).toContainText('The plant or its price has changed.')
  expect(await ordersOf(control, 'live-large')).toMatchObject([{ charges: [] }])
  await answerYes(iris, '$62.50')
  await expect(congratulation(iris, 'Anthurium Veitchii')).toBeVisible()
  await control.mend()
  await control.release()
  await expect(host.getByRole('status')).toHaveText('iris just bought Anthurium Veitchii 🌱 !')
  await seeInStore(iris, /Anthurium Veitchii.*SOLD OUT/, 'Sold')
  await expect(part(iris, 'On screen')).toContainText('Sold Out')
  expect(await ordersOf(control, 'live-large')).toMatchObject([{ state: 'purchased', charges: [6250] }])

  await addPlant(host, { name: 'Hoya Kerrii', dollars: 12 })
  await expect(part(iris, 'On screen')).toContainText(/Hoya Kerrii.*\$12/)
  await seeInStore(iris, 'Hoya Kerrii', 'All Listings')
  await press(tablet, 'Unpin')
  await expect(part(iris, 'On screen')).not.toContainText('Hoya Kerrii')
  await removePlant(tablet, 'Hoya Kerrii')
  await seeInStore(iris, /^((?!Hoya Kerrii).)*$/s)
})
