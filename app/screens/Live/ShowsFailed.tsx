import { View } from 'react-native'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { useShowsRetry } from './useShowsRetry.ts'
import { useHeroHeight } from './heroSizes.ts'

/** In place of shows that could not be read. */
export const ShowsFailed = () => {
  const { isTrying, tryAgain } = useShowsRetry()
  return (
    <View style={{ minHeight: useHeroHeight() }}>
      <LoadFailed isTrying={isTrying} tryAgain={tryAgain} />
    </View>
  )
}
