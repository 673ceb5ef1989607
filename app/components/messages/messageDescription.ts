import { formatMoney, type Money } from '../../domain/money.ts'
import type { OrderStateProps } from '../../domain/orders/orderState.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { label } from '../../i18n/t.ts'

interface Known {
  readonly currentStateProps?: OrderStateProps
  readonly startAt?: string
  readonly offerPrice?: Money
}

/** What a conversation is about, in one line: for which price, how the order stands, and since when. */
export const getMessageDescription = ({ currentStateProps, startAt, offerPrice }: Known) =>
  [formatMoney(offerPrice, true), label(currentStateProps?.label), startAt && dateTimeInUserZone(startAt).format('ll')]
    .filter(Boolean)
    .join(' • ')
