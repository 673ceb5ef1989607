import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebPage, type WebPageHandle, type WebPageProps, type WebPlace } from '../../../device/web/WebPage'
import { webAddress } from '../../../domain/webAddress.ts'
import { t } from '../../../i18n/t.ts'
import { EmptyState } from '../page/EmptyState.tsx'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Props extends Omit<WebPageProps, 'onFail' | 'ref'> {
  ref: React.RefObject<WebPageHandle | null>
}

/** A web page, and what stands in for one that cannot be shown. */
export const WebContent = ({ ref, url, onNavigate, onProgress }: Props) => {
  const [lost, setLost] = useState<string>()
  if (!webAddress(url)) return <EmptyState icon={brokenLink} title={t('screen:web:BadAddress')} />

  const move = (place: WebPlace) => {
    setLost(last => (last === place.url ? last : undefined))
    onNavigate(place)
  }
  const tryAgain = () => {
    setLost(undefined)
    ref.current?.reload()
  }
  return (
    <View style={styles.fill}>
      <View aria-hidden={lost !== undefined} style={styles.fill}>
        <WebPage ref={ref} url={url} onNavigate={move} onProgress={onProgress} onFail={setLost} />
      </View>
      {lost !== undefined && (
        <View role="alert" aria-live="polite" style={styles.lost}>
          <EmptyState
            icon={noConnection}
            title={t('screen:web:NotLoaded')}
            text={t('screen:web:NotLoadedHint')}
            button={{ title: t('screen:form:TryAgain'), onPress: tryAgain }}
          />
        </View>
      )}
    </View>
  )
}

const brokenLink = { family: 'Feather', name: 'link-2' } as const
const noConnection = { family: 'Feather', name: 'wifi-off' } as const

const styles = StyleSheet.create({
  fill: { flex: 1 },
  lost: { position: 'absolute', inset: 0, backgroundColor: COLORS.WHITE },
})
