import { keepSession } from '../e2e/keepSession.ts'
import { saveRate } from '../e2e/savedRate.ts'
import { controlOf } from '../services/controlOf.ts'
import type { Figure } from './figure.ts'
import { gallery, phonePage, slowDown } from './phonePage.ts'
import { keyTimer } from './timeKeys.ts'

/** It takes long enough for a read or two. */
const amount = '12345678901234567890'
const plant = 'auction-ending'

/** However long the other figures took, or this one takes, these are its last minutes. */
const goOn = (control: ReturnType<typeof controlOf>) =>
  control.put('listing', { publicData: { auctionDate: '+2m' } }, plant)

async function openForm() {
  const { app, page } = await phonePage()
  const control = controlOf(app)
  await goOn(control)
  await saveRate(control, 'iris', plant)
  await keepSession(page, app, 'iris')
  await page.goto(`${app}/l/${(await control.names()).listings[plant]}`)
  await page.getByRole('button', { name: 'Place bid' }).tap()
  const type = await keyTimer(page.getByLabel('Maximum Bid'))
  await slowDown(page)
  return { control, type }
}
let opened: ReturnType<typeof openForm> | undefined

async function typeIntoForm() {
  const { control, type } = await (opened ??= openForm())
  await goOn(control)
  const reads = async () => (await control.requests('*/listings/show')).length
  const before = await reads()
  const taken = await type(amount)
  if ((await reads()) === before) throw new Error('The auction was not read while somebody typed')
  return taken
}

const openBare = async () => keyTimer((await gallery('Fields')).getByLabel('Bare TextInput'))
let bare: ReturnType<typeof openBare> | undefined

/** In the last minutes of an auction, which is then read every second. */
export const typeBid: Figure = {
  name: 'Bid: key to digit, beside a bare TextInput',
  unit: 'ms',
  limit: 1.5,
  ours: typeIntoForm,
  reference: async () => (await (bare ??= openBare()))(amount),
}
