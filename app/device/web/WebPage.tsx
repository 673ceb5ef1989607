import { useImperativeHandle, useRef, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { WebView } from 'react-native-webview'
import type { ShouldStartLoadRequest, WebViewNativeEvent } from 'react-native-webview/lib/WebViewTypes'
import { isForOtherApps } from '../../domain/webAddress.ts'
import { openUrl } from '../links/openUrl'
import { isAndroid } from '../platform'
import { heightIn, heightScript } from './pageHeight.ts'

/** Where the page is: told whenever it moves on, and again when it has arrived. */
export interface WebPlace {
  readonly url: string
  readonly canGoBack: boolean
  readonly canGoForward: boolean
  readonly isLoading: boolean
}
export interface WebPageHandle {
  readonly goBack: () => void
  readonly goForward: () => void
  readonly reload: () => void
}
export interface WebPageProps {
  ref?: React.Ref<WebPageHandle>
  /** http or https. */
  url: string
  onNavigate: (place: WebPlace) => void
  /** More of the page has come in. */
  onProgress?: () => void
  /** No page came that a person could read. */
  onFail?: (url: string) => void
}

/** A web page that fills the room it is given. */
export const WebPage = ({ ref, url, onNavigate, onProgress, onFail }: WebPageProps) => {
  const view = useRef<WebView<object>>(null)
  const scroll = useRef<React.ComponentRef<typeof ScrollView>>(null)
  const isLost = useRef(false)
  const [height, setHeight] = useState<number>()
  const [life, setLife] = useState(0)
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }))

  /** An iPhone has no address for a first page that did not come. */
  const tell = ({ url: at, canGoBack, canGoForward }: WebViewNativeEvent, isLoading: boolean) =>
    onNavigate({ url: at || url, canGoBack, canGoForward, isLoading })

  const page = (
    <WebView<object>
      key={life}
      ref={view}
      source={{ uri: url }}
      startInLoadingState
      // Some pages are signed in: whoever holds the phone after a log-out must not find them so.
      incognito
      // Android would let every page know where the person is, as soon as the app may.
      geolocationEnabled={false}
      // Else the package itself decides what other apps may open, and logs whole addresses.
      originWhitelist={anywhere}
      onShouldStartLoadWithRequest={mayLoad}
      onLoadStart={({ nativeEvent }) => {
        // Android also tells of steps within a page that is there.
        const isLoading = !isAndroid || nativeEvent.loading
        if (isLoading) {
          scroll.current?.scrollTo({ y: 0, animated: false })
          setHeight(undefined)
        }
        tell(nativeEvent, isLoading)
      }}
      onLoadProgress={onProgress}
      onError={event => {
        event.preventDefault()
        isLost.current = true
      }}
      // What a site refuses it explains on a page.
      onHttpError={({ nativeEvent: { statusCode } }) => {
        isLost.current = statusCode >= 500
      }}
      onLoadEnd={({ nativeEvent }) => {
        tell(nativeEvent, false)
        if (isLost.current) onFail?.(nativeEvent.url || url)
        isLost.current = false
      }}
      // A phone short of memory ends pages, often while a code is looked up in another app.
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={() => setLife(life + 1)}
      // Links for a new window open here.
      setSupportMultipleWindows={false}
      allowsBackForwardNavigationGestures
      showsVerticalScrollIndicator={false}
      containerStyle={styles.page}
      // An Android page is as high as its content, and the whole of it scrolls.
      {...(isAndroid && {
        injectedJavaScript: heightScript,
        onMessage: ({ nativeEvent }) => setHeight(heightIn(nativeEvent.data) ?? height),
        // One less, and grown to fill the room: a page that fits it must not scroll for a rounded height.
        containerStyle: [styles.page, { flex: 0, flexGrow: 1, height: height && height - 1 }],
      })}
    />
  )
  return isAndroid ? (
    <ScrollView
      ref={scroll}
      showsVerticalScrollIndicator={false}
      style={styles.fill}
      contentContainerStyle={styles.content}
    >
      {page}
    </ScrollView>
  ) : (
    page
  )
}

const anywhere = ['*']

/** Other addresses load nothing here; those for mail and calls go to the apps that know them. */
const mayLoad = ({ url, isTopFrame }: ShouldStartLoadRequest) => {
  if (isForOtherApps(url)) openUrl(url)
  return /^(https?:|about:blank)/i.test(url) || isTopFrame === false
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  // Not as padding, which would take it from the height of the page.
  page: { marginBottom: 10 },
})
