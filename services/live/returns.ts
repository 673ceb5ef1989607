import type { Step } from '../orders/process.ts'
import { takeStep } from '../orders/steps.ts'
import type { Order } from '../records.ts'
import type { Services } from '../services.ts'
import { tellOfReturnedPlant } from './plants.ts'

/** Takes a step of an order. If it gives a plant back, whoever watches the show hears that it can be bought again. */
export const takeStepInSight = (services: Services, order: Order, step: Step): Order => {
  const { store } = services
  const stock = () => store.get('listings', order.listingId)?.stock ?? 0
  const before = stock()
  const next = takeStep(store, order, step)
  if (stock() > before) tellOfReturnedPlant(services, order.listingId)
  return next
}
