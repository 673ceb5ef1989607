import { formatMoney } from '../../app/domain/money.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { MEMBERSHIP_INTL, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../app/domain/users/membership.ts'
import { saveUser } from '../marketplace/keep.ts'
import type { User } from '../records.ts'
import type { Store } from '../store.ts'
import { charge } from './cards.ts'

export interface Plan {
  readonly name: string
  readonly about: string
  /** Cents a month, when every month is billed and when a whole year is. */
  readonly monthly: number
  readonly yearly: number
  /** How everybody sees that a seller has the plan. */
  readonly marks: Data
}

/** What is for sale. */
export const plans: Readonly<Record<string, Plan>> = {
  [MEMBERSHIP_STARTER]: {
    name: 'Starter Plan',
    about: 'Auction reserves and last chance offers',
    monthly: 999,
    yearly: 799,
    marks: { starter: true },
  },
  [MEMBERSHIP_VERIFIED]: {
    name: 'Verified Plan',
    about: 'A verified badge and boosted listings',
    monthly: 2499,
    yearly: 1999,
    marks: { verified: true },
  },
  [MEMBERSHIP_INTL]: {
    name: 'International Seller Plan',
    about: 'Sell from anywhere in the world',
    monthly: 4999,
    yearly: 3999,
    marks: { international: true, canUploadOutdoorUs: true },
  },
}

export const isPlan = (id: unknown): id is string => typeof id === 'string' && Object.hasOwn(plans, id)

export const dollars = (amount: number) => formatMoney({ amount })

/** What one bill comes to. */
export const priceOf = ({ monthly, yearly }: Plan, isAnnually: boolean) => dollars(isAnnually ? yearly * 12 : monthly)

const allMarks = new Set(Object.values(plans).flatMap(({ marks }) => Object.keys(marks)))

/** What people write into their private data: all but the plan, which has to be paid for. */
export const withoutPlan = (written: unknown) => {
  const { membershipPlanId: _, stripeCustomerId: __, ...rest } = (written ?? {}) as Data
  return rest
}

/** Sells a plan in place of the one before; without one the person goes back to the free plan. */
export const givePlan = (store: Store, user: User, planId?: string, isBilledYearly = false) => {
  if (planId) charge(user.customer?.card)
  const { membershipPlanId: _, stripeCustomerId = `cus_plan_${user.id.slice(0, 8)}`, ...privateData } = user.privateData
  const others = Object.entries(user.metadata).filter(([key]) => !allMarks.has(key))
  return saveUser(store, {
    ...user,
    isBilledYearly: planId ? isBilledYearly : undefined,
    privateData: planId ? { ...privateData, membershipPlanId: planId, stripeCustomerId } : privateData,
    metadata: { ...Object.fromEntries(others), ...(planId && plans[planId]!.marks) },
  })
}
