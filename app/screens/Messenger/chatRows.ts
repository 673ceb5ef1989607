import { isBlank } from '../../domain/messages/isBlank.ts'
import { formatMoney } from '../../domain/money.ts'
import type { OfferStep } from '../../domain/records/orderData.ts'
import type { Conversation, Message } from '../../domain/records/records.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import type { Outgoing } from '../../store/messages/unsent.ts'

interface Timed {
  readonly key: string
  readonly at?: Date
}
type Entry = Timed & ({ readonly offer: string } | { readonly message: Message; readonly isMine: boolean })
/** What stands in one row of a chat. */
export type ChatRow =
  | (Entry & {
      /** The first of its day names it. */
      readonly day?: string
      /** The last of what somebody wrote in one go tells when, and who. */
      readonly isLast: boolean
    })
  | { readonly key: string; readonly outgoing: Outgoing }

interface Known {
  readonly conversation: Conversation
  readonly offers?: readonly OfferStep[]
  readonly outbox: readonly Outgoing[]
  readonly myId: string
}

const inOneGo = 10 * 60_000

/** Whatever was said and offered, the oldest first, and below it what is still on its way. */
export function chatRows({ conversation, offers = [], outbox, myId }: Known): readonly ChatRow[] {
  const entries: Entry[] = [
    ...conversation
      .filter(message => !isBlank(message))
      .map(message => ({
        key: message._id,
        at: message.createdAt,
        message,
        isMine: message.user._id === myId,
      }))
      .reverse(),
    ...offers.flatMap((step, place) => {
      const offer = offerLine(step)
      // Without a time of its own it stands where the steps around it do.
      const { createdAt } = offers.slice(0, place + 1).findLast(one => one.createdAt) ?? {}
      return offer ? [{ key: `offer-${place}`, at: createdAt ? new Date(createdAt) : undefined, offer }] : []
    }),
  ].sort((a, b) => timeOf(a) - timeOf(b))

  return [
    ...entries.map((entry, place) => ({
      ...entry,
      day: isSameDay(entries[place - 1], entry) ? undefined : entry.at && dateTimeInUserZone(entry.at).format('ll'),
      isLast: !isInOneGo(entry, entries[place + 1]),
    })),
    ...outbox.map(outgoing => ({ key: outgoing.id, outgoing })),
  ]
}

const timeOf = ({ at }: Timed) => at?.getTime() ?? 0

const isSameDay = (before: Timed | undefined, { at }: Timed) =>
  Boolean(before?.at && at) && dateTimeInUserZone(before!.at!).isSame(dateTimeInUserZone(at!), 'day')

const isInOneGo = (entry: Entry, next: Entry | undefined) =>
  next !== undefined &&
  'message' in entry &&
  'message' in next &&
  entry.message.user._id === next.message.user._id &&
  timeOf(next) - timeOf(entry) < inOneGo &&
  isSameDay(entry, next)

const lines = {
  initiate: 'screen:messages:initOffer',
  update: 'screen:messages:updateOffer',
  counter: 'screen:messages:counterOffer',
  accept: 'screen:messages:acceptOffer',
} as const

function offerLine({ action, displayName = '', amount }: OfferStep) {
  const key = Object.hasOwn(lines, action) ? lines[action as keyof typeof lines] : undefined
  const isTold = amount || action === 'initiate'
  return key && isTold && t(key, { displayName, amount: formatMoney(amount) })
}
