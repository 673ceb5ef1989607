/*
 * Draws one message that has arrived, on the side of whoever wrote it. Messages written in one go
 * share one time and, for the other side, one avatar: these appear only on the row marked as last,
 * whose larger padding sets the group apart. The caller decides whose a row is and whether it is
 * the last or the newest.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { isGone } from '../../domain/records/entities.ts'
import type { Message } from '../../domain/records/records.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { displayNameOf } from '../../i18n/displayNameOf.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { Bubble } from './Bubble.tsx'

interface Props {
  message: Message
  isMine: boolean
  isLast: boolean
  isNewest: boolean
}

export const SaidRow = memo(({ message, isMine, isLast, isNewest }: Props) => {
  const { user, text, image, createdAt } = message
  // A message without a date has no time, and the line below it is then left out even in a last
  // row.
  const time = createdAt && dateTimeInUserZone(createdAt).format('LT')
  const side = isMine ? styles.mine : styles.theirs
  return (
    <View style={[styles.row, isLast && styles.last]}>
      {!isMine && isLast && <Speaker {...user} />}
      <View style={[styles.what, side]}>
        <Bubble isMine={isMine} text={text} photo={image} isNewest={isNewest} />
      </View>
      {isLast && time && (
        <AppText
          muted
          size={11}
          role="note"
          aria-label={isMine ? `${t('screen:messages:You')}, ${time}` : time}
          style={[styles.when, side]}
        >
          {time}
        </AppText>
      )}
    </View>
  )
})

/** The account may have been closed since the message was read. */
const Speaker = ({ _id, name, avatar }: Message['user']) => {
  // The speaker reads the store directly, so a change to the account shows even though the
  // memoized row gets the same props.
  const known = useSelector(({ entities }) => entities.users[_id])
  // For a closed account the name and picture that came with the message are left aside, and no
  // user id is passed on.
  const shown = isGone(known)
    ? { firstName: displayNameOf(known) }
    : { userId: _id, firstName: name, profilePicture: avatar }
  return <UserAvatar {...shown} style={styles.who} />
}

/**
 * The avatar lies outside the layout, so each row of the other side keeps 32 plus half a BASE
 * free, and bubbles with and without an avatar line up. Its distance from the bottom is the
 * padding plus the 18 of the time line, which puts its lower edge level with the bubble's.
 */
const who = 32
const when = 18
const styles = StyleSheet.create({
  row: { paddingHorizontal: BASE, paddingBottom: 3 },
  last: { paddingBottom: BASE * 0.75 },
  who: { position: 'absolute', left: BASE, bottom: BASE * 0.75 + when },
  what: { maxWidth: '80%', gap: 3 },
  mine: { alignSelf: 'flex-end', alignItems: 'flex-end' },
  theirs: { alignSelf: 'flex-start', alignItems: 'flex-start', marginLeft: who + BASE / 2 },
  when: { height: when, lineHeight: when },
})
