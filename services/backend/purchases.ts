import type { Data } from '../../app/domain/records/records.ts'
import { invalid } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { toAnswer } from '../marketplace/operation.ts'
import { readParams } from '../marketplace/params.ts'
import { orderResource } from '../orders/orderResource.ts'
import { requestPayment } from '../orders/requestPayment.ts'
import { caller, post } from './operation.ts'

const asTexts = (query: Data) =>
  Object.fromEntries(
    Object.entries(query).map(([key, value]) => [key, Array.isArray(value) ? value.join() : `${value}`]),
  )

/** Begins or moves on an order that its buyer wants to pay. A preview does the same, and nothing of it stays. */
const buy = (call: Call) => {
  const buyer = caller(call)
  const { isSpeculative: isPreview, isLive, rateAmount, bodyParams, queryParams } = (call.body ?? {}) as Data
  if (typeof isPreview !== 'boolean') throw invalid('isSpeculative: true or false.')
  const { id, processAlias, transition, params } = (bodyParams ?? {}) as Data
  const wish = {
    id: id ?? undefined,
    processAlias,
    transition: String(transition),
    rateAmount,
    isPreview,
    isLive: isLive === true,
  }
  const { store } = call.services
  return store.together(() => {
    const order = requestPayment(call.services, buyer, { ...wish, params: (params ?? {}) as Data })
    return toAnswer(orderResource(order, call), readParams(asTexts((queryParams ?? {}) as Data)))
  }, isPreview)
}

export const purchaseRoutes = [
  post('initiate-privileged', buy),
  post('transition-privileged', call => {
    if (!(call.body as { bodyParams?: Data } | undefined)?.bodyParams?.id) throw invalid('id: which order?')
    return buy(call)
  }),
]
