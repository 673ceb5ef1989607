import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { BASE } from '../../components/theme.ts'
import { UserAvatar } from '../../components/UserAvatar.tsx'
import { dateTimeInUserZone } from '../../domain/dateTime.ts'
import type { Message } from '../../domain/records.ts'
import { Bubble } from './Bubble.tsx'

interface Props {
  message: Message
  isMine: boolean
  isLast: boolean
  isNewest: boolean
}

export const SaidRow = memo(({ message, isMine, isLast, isNewest }: Props) => {
  const { user, text, image, createdAt } = message
  return (
    <View style={[styles.row, isMine && styles.mine, isLast && styles.last]}>
      {!isMine && (
        <View style={styles.who}>
          {isLast && <UserAvatar userId={user._id} firstName={user.name} profilePicture={user.avatar} />}
        </View>
      )}
      <View style={[styles.what, isMine && styles.end]}>
        <Bubble isMine={isMine} text={text} photo={image} isNewest={isNewest} />
        {isLast && createdAt && (
          <AppText muted size={11}>
            {dateTimeInUserZone(createdAt).format('LT')}
          </AppText>
        )}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: BASE / 2, paddingHorizontal: BASE, paddingBottom: 3 },
  mine: { justifyContent: 'flex-end' },
  last: { paddingBottom: BASE * 0.75 },
  who: { width: 32 },
  what: { maxWidth: '78%', gap: 3, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
})
