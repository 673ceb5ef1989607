import { StyleSheet, View } from 'react-native'
import { LogoLoader } from './LogoLoader.tsx'

/** In the middle of a page that waits for the record it is about. */
export const PageLoader = () => (
  <View style={styles.page}>
    <LogoLoader small />
  </View>
)

const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: 'center' } })
