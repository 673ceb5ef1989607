import { StyleSheet, View } from 'react-native'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { useShowsRetry } from './useShowsRetry.ts'
import { heroHeight } from './heroSizes.ts'

/** In place of shows that could not be read. */
export const ShowsFailed = () => {
  const { isTrying, tryAgain } = useShowsRetry()
  return (
    <View style={styles.failed}>
      <LoadFailed isTrying={isTrying} tryAgain={tryAgain} />
    </View>
  )
}

const styles = StyleSheet.create({ failed: { minHeight: heroHeight } })
