import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { isOurs, watchFrame } from './webFrame.ts'
import type { WebPageHandle, WebPageProps, WebPlace } from './WebPage.tsx'

/** A web page that fills the room it is given. */
export const WebPage = ({ ref, url, onNavigate, onFail }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const watch = useRef<WebPageHandle>(null)
  const [isStarting, setIsStarting] = useState(true)
  useImperativeHandle(ref, () => ({
    goBack: () => watch.current?.goBack(),
    goForward: () => watch.current?.goForward(),
    reload: () => {
      setIsStarting(true)
      watch.current?.reload()
    },
  }))

  const moved = useEffectEvent((place: WebPlace) => {
    setIsStarting(place.isLoading && isStarting)
    onNavigate(place)
  })
  const failed = useEffectEvent((at: string) => onFail?.(at))
  useLayoutEffect(() => {
    const watched = watchFrame(frame.current!, url, { onNavigate: place => moved(place), onFail: failed })
    watch.current = watched
    return watched.release
  }, [url])

  return (
    <View style={styles.fill}>
      <iframe
        key={url}
        ref={frame}
        src={url}
        title="Web page"
        sandbox={isOurs(url) ? undefined : allowed}
        style={border}
      />
      {isStarting && <ActivityIndicator style={styles.start} />}
    </View>
  )
}

/** All that a page of another site may do: it cannot take the place of the app. */
const allowed = 'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals'

const border = { flex: 1, width: '100%', border: 'none' }
const styles = StyleSheet.create({
  fill: { flex: 1 },
  start: { position: 'absolute', inset: 0, backgroundColor: 'white' },
})
