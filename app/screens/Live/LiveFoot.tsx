import { StyleSheet, View } from 'react-native'
import { StartShowButton } from '../../components/live/StartShowButton.tsx'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { useHeroes } from './useHeroes.ts'
import { useShowsRetry } from './useShowsRetry.ts'

/** Floats over the page: the way to a show of one's own, and whether what stands there may be out of date. */
export const LiveFoot = () => {
  const { hasFailed, isTrying, tryAgain } = useShowsRetry()
  const isInPlace = useHeroes().are === 'failed'
  return (
    <View style={styles.foot}>
      <View style={styles.button}>
        <StartShowButton />
      </View>
      {hasFailed && !isTrying && !isInPlace && (
        <View style={styles.failure}>
          <FailureBar tryAgain={tryAgain} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', bottom: 0, insetInline: 0, pointerEvents: 'box-none' },
  button: { alignItems: 'center', marginBottom: 10, pointerEvents: 'box-none' },
  failure: { backgroundColor: materialTheme.COLORS.WHITE },
})
