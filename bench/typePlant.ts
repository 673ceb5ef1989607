import { preparePlants } from '../e2e/live/show.ts'
import { livePlant, savedPlant } from '../services/seed/livePlants.ts'
import type { Figure } from './figure.ts'
import { gallery, signedIn, slowDown } from './phonePage.ts'
import { keyTimer } from './timeKeys.ts'

const show = 'show-coming'
const plants = Array.from({ length: 100 }, (_, place) => ({
  id: `plant-${place}`,
  genus: 'hoyas',
  species: `Number ${place}`,
  price: 2000,
  stock: 1,
  size: 'small' as const,
}))

async function openEditor() {
  const { page, control } = await signedIn('holly')
  for (const plant of plants) {
    const { kind = '', id, values = {} } = livePlant(show, '-1d', plant)
    await control.put(kind, values, id)
  }
  await control.put('show', { plants: plants.map(plant => savedPlant(show, '-1d', plant)) }, show)
  await preparePlants(page, control, show)
  await page.getByRole('button', { name: /^Hoyas Number 99/ }).waitFor()
  await page.getByRole('button', { name: 'Add Plant +' }).tap()
  const type = await keyTimer(page.getByLabel('Plant Name'))
  await slowDown(page)
  return type
}
let opened: ReturnType<typeof openEditor> | undefined

const openBare = async () => keyTimer((await gallery('Fields')).getByLabel('Bare TextInput'))
let bare: ReturnType<typeof openBare> | undefined

const name = 'philodendron gloriosum'

export const typePlant: Figure = {
  name: 'Show: key to letter among 100 plants, beside a bare field',
  unit: 'ms',
  limit: 2,
  ours: async () => (await (opened ??= openEditor()))(name),
  reference: async () => (await (bare ??= openBare()))(name),
}
