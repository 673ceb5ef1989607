import type { Payment } from '../orders/payment.ts'
import { getNextStep, type NextStep } from '../orders/purchase.ts'
import type { Booking } from '../records/records.ts'

interface Known {
  readonly order?: Booking
  readonly payment?: Payment
}

const urgency: readonly NextStep['kind'][] = ['confirm', 'ask', 'bought', 'wait', 'beginAnew']
const urgencyOf = (known: Known) => urgency.indexOf(getNextStep(known).kind)
const canStillBePaid = ({ payment }: Known) => Number(payment?.state === 'elsewhere')
const beginOf = ({ order }: Known) => order?.attributes.transitions?.[0]?.createdAt?.getTime() ?? 0
const idOf = ({ order }: Known) => order?._id ?? ''

/**
 * Somebody may have begun to buy the same plant on two devices. One of these orders goes on: that for which money was
 * taken, or may have been; else that which can go through without us, since only its next payment prevents it; else the
 * first, so that both devices pay the same one.
 */
export const pickOrder = <K extends Known>(all: readonly K[]): K | undefined =>
  [...all].sort(
    (a, b) =>
      urgencyOf(a) - urgencyOf(b) ||
      canStillBePaid(b) - canStillBePaid(a) ||
      beginOf(a) - beginOf(b) ||
      idOf(a).localeCompare(idOf(b)),
  )[0]
