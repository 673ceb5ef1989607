import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { t } from '../../i18n/t.ts'
import { photoHeight } from './MyListingCard.tsx'
import { Half } from './places.tsx'
import { CardSkeleton } from './skeletons.tsx'

interface Props {
  end: 'more' | 'loading' | 'failed' | 'end'
  loadMore?: () => void
}

/** At the end of a strip: the way to further plants. */
export const MorePlants = ({ end, loadMore }: Props) => {
  if (end === 'end') return null
  const hasFailed = end === 'failed'
  return (
    <Half>
      {end === 'loading' ? (
        <CardSkeleton />
      ) : (
        <View style={styles.more}>
          {hasFailed && (
            <AppText muted center>
              {t('screen:form:Error')}
            </AppText>
          )}
          <Button
            clear
            height={44}
            fontSize={14}
            title={t(hasFailed ? 'screen:form:TryAgain' : 'screen:myListings:ShowMore')}
            onPress={loadMore}
          />
        </View>
      )}
    </Half>
  )
}

const styles = StyleSheet.create({ more: { height: photoHeight, justifyContent: 'center' } })
