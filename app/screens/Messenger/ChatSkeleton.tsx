import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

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
  rows: { flex: 1, justifyContent: 'flex-end', gap: BASE, padding: BASE },
  mine: { alignSelf: 'flex-end' },
})
