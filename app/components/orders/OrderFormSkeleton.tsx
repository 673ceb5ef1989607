import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../ui/Skeleton.tsx'
import { BASE } from '../ui/theme.ts'

/** A title, what the form is for, and its questions. */
export const OrderFormSkeleton = () => (
  <View style={styles.page}>
    <Skeleton width="60%" height={24} />
    <Skeleton height={66} />
    {[0, 1, 2].map(question => (
      <View key={question} style={styles.question}>
        <Skeleton width="80%" />
        <Skeleton width="40%" height={24} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  page: { padding: BASE, gap: 1.5 * BASE },
  question: { gap: BASE },
})
