import type { Money } from '../domain/money.ts'

/** An amount as it goes into a request of our own backend; the marketplace's library writes it down as its own kind. */
export const money = ({ amount, currency }: Money) => ({ _sdkType: 'Money', amount, currency }) as const
export type TypedMoney = ReturnType<typeof money>
