import { getCouponDiscount } from '../backendOperations.ts'
import type { QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'

export interface Discount {
  readonly percentage: number
  readonly code: string
}

export const queryCoupon = (coupon: string, token: Token | null): QueryConfig<Discount> => ({
  call: async () => {
    // What it takes off stands beside the status.
    const { status, ...data } = await getCouponDiscount({ coupon }, token)
    return { status, data }
  },
  transform: ({ code = coupon, discount }) => ({ code, percentage: discount.percent_off ?? 0 }),
  update: {},
})
