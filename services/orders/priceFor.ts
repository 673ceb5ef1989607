import { getIsIntlUser } from '../../app/domain/buying/buyerFee.ts'
import type { Fees } from '../../app/domain/buying/fees.ts'
import type { User } from '../records.ts'
import type { Store } from '../store.ts'
import { type Sale, priceOf } from './prices.ts'

/** What one buyer pays, by the fees of now. */
export const priceFor = (store: Store, buyer: User, sale: Omit<Sale, 'isBuyerAbroad'>) =>
  priceOf({ ...sale, isBuyerAbroad: getIsIntlUser(buyer) }, store.get('settings', 'fees') as unknown as Fees)
