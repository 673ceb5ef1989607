import { formatMoney, type Money } from '../../domain/money.ts'
import type { OrderStateProps } from '../../domain/orders/orderState.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { label } from '../../i18n/t.ts'

interface Known {
  readonly currentStateProps?: OrderStateProps
  readonly startAt?: string
  readonly offerPrice?: Money
}

/** What a conversation is about, in one line: how the order stands, since when, and for which price. */
export const getMessageDescription = ({ currentStateProps, startAt, offerPrice }: Known) =>
  [label(currentStateProps?.label), startAt && dateTimeInUserZone(startAt).format('ll'), formatMoney(offerPrice, true)]
    .filter(Boolean)
    .join(' • ')
