/*
 * Turns an order into a vertical line of events, each with its time, a dot, the person behind it
 * and, if there is one, a message. The list comes from getTimeline for the reader's role, and the
 * titles are filled in here before Event draws them. Event holds no state: it gets its person, its
 * place in the line and its press handler from the parent. Pressing a message opens the chat of
 * the whole order, not that one message.
 */
import { StyleSheet, View } from 'react-native'
import { openChat } from '../../components/messages/openChat.ts'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { SectionTitle } from '../../components/ui/text/SectionTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { replaceTextMask } from '../../domain/messages/contactMasking.ts'
import { takePhotos } from '../../domain/messages/takePhotos.ts'
import { getTimeline, type OrderEvent } from '../../domain/orders/orderTimeline.ts'
import { boundEnd } from '../../domain/text.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { label, t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
import { Section } from './Section.tsx'

const { COLORS } = materialTheme

/** All that happened to an order, the oldest first. */
export const BookingTimeline = (known: OrderProps) => {
  const { order, role } = known
  const { seller, buyer, other } = useParties(known)
  const events = getTimeline(order, role)
  // An order without events shows no heading either. The return stands after useParties, since
  // hooks must run on every render.
  if (events.length === 0) return null
  const names = { listingTitle: boundEnd(order.listingTitle), displayName: other.firstName }
  return (
    <Section>
      <SectionTitle>{t('screen:booking:ActivitiesLabel')}</SectionTitle>
      <View role="list">
        {events.map((event, place) => (
          <Event
            key={place}
            event={event}
            title={label(event.text, names)}
            who={event.by === 'customer' ? buyer : event.by === 'provider' ? seller : undefined}
            isLast={place === events.length - 1}
            openChat={() => openChat(known)}
          />
        ))}
      </View>
    </Section>
  )
}

/**
 * What the parent has already worked out for one row, so that Event needs neither the order nor
 * the role.
 */
interface Props {
  event: OrderEvent
  title: string
  /** Nobody for what happened by itself. */
  who?: ReturnType<typeof useParties>['other']
  /**
   * The last row draws no thread below its dot, as there is no further dot to lead to.
   */
  isLast: boolean
  openChat: () => void
}

/**
 * Without a person, nothing is spread into the avatar and isOperator is true. A message is first
 * split by takePhotos; if no words are left, the label for a photo is shown in their place, and
 * only then does replaceTextMask put its replacement text in. The openChat here is the prop, which
 * hides the import of the same name.
 */
const Event = ({ event, title, who, isLast, openChat }: Props) => (
  <View role="listitem" style={styles.event}>
    <AppText size={12} muted style={styles.time}>
      {event.createdAt && dateTimeInUserZone(event.createdAt).format('MMM DD LT')}
    </AppText>
    <View style={styles.line}>
      <View style={styles.dot} />
      {!isLast && <View style={styles.thread} />}
    </View>
    <View style={styles.detail}>
      <View style={styles.what}>
        <UserAvatar size="small" isOperator={!who} {...who} />
        <AppText bold style={styles.title}>
          {title}
        </AppText>
      </View>
      {event.message && (
        <Tap reach={5} style={styles.message} onPress={openChat}>
          <AppText color={COLORS.WHITE}>
            {replaceTextMask(
              takePhotos(event.message, settings).words || t('screen:messages:Photo'),
              t('screen:messages:ContactDetailsReplacement'),
            )}
          </AppText>
        </Tap>
      )}
    </View>
  </View>
)

/**
 * Both the width of the line's column and the size of the dot, so the two stay centred on each
 * other; half of it, 7.5, as the radius makes the dot round. The thread reaches 8 below its own
 * row, just as far as the next row's paddingTop of 8, and so touches the next dot. Changing one of
 * these 8s without the other leaves a gap or an overlap.
 */
const dot = 15
const styles = StyleSheet.create({
  // In large type what happened stands below its time.
  event: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2 },
  time: { width: 55, textAlign: 'right', paddingTop: 6 },
  line: { width: dot, alignItems: 'center', paddingTop: 8 },
  dot: { width: dot, height: dot, borderRadius: dot / 2, backgroundColor: COLORS.PRIMARY },
  thread: { flexGrow: 1, width: 2, marginBottom: -8, backgroundColor: COLORS.PRIMARY },
  detail: { flexGrow: 1, flexShrink: 1, flexBasis: 160, gap: BASE / 2, paddingBottom: 1.5 * BASE },
  what: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  title: { flex: 1 },
  message: {
    alignSelf: 'flex-start',
    marginLeft: 40,
    paddingHorizontal: BASE * 0.75,
    paddingVertical: BASE / 2,
    borderRadius: 16,
    borderBottomLeftRadius: 4,
    backgroundColor: COLORS.VERIFIED,
  },
})
