import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/** Keeps the room of a whole chat. */
export const ChatPageSkeleton = () => (
  <>
    <View style={styles.bar}>
      <Skeleton width={35} height={35} />
      <View style={styles.texts}>
        <Skeleton width="60%" height={14} />
        <Skeleton width="45%" height={12} />
      </View>
    </View>
    <ChatSkeleton />
  </>
)

/** Keeps the room of what was said. */
export const ChatSkeleton = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.rows}>
    {['55%', '40%', '70%', '30%'].map((width, place) => (
      <Skeleton
        key={width}
        width={width as `${number}%`}
        height={40}
        radius={18}
        style={place % 2 ? styles.mine : undefined}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: BASE * 0.75, paddingHorizontal: BASE },
  texts: { flex: 1, gap: 6 },
  rows: { flex: 1, justifyContent: 'flex-end', gap: BASE, padding: BASE },
  mine: { alignSelf: 'flex-end' },
})
