import { useImperativeHandle, useRef, useState } from 'react'
import { Linking, ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { WebView } from 'react-native-webview'
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes'
import { settings } from '../settings.ts'
import { heightIn, heightScript } from './pageHeight.ts'
import { isAndroid } from './platform'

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
  const [height, setHeight] = useState(useWindowDimensions().height)
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }))

  const page = (
    <WebView<object>
      ref={view}
      source={{ uri: url }}
      startInLoadingState
      // Else the package itself decides what other apps may open, and logs whole addresses.
      originWhitelist={anywhere}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={({ url, canGoBack, canGoForward, loading }) => {
        if (loading) scroll.current?.scrollTo({ y: 0, animated: false })
        onNavigate({ url, canGoBack, canGoForward, isLoading: loading })
      }}
      onLoadProgress={onProgress}
      onError={event => {
        event.preventDefault()
        onFail?.(event.nativeEvent.url)
      }}
      onHttpError={({ nativeEvent: { url, statusCode } }) => {
        if (statusCode >= 500 || isForPrograms(url)) onFail?.(url)
      }}
      // Links for a new window open here.
      setSupportMultipleWindows={false}
      allowsBackForwardNavigationGestures
      showsVerticalScrollIndicator={false}
      containerStyle={styles.page}
      // An Android page is as high as its content, and the whole of it scrolls.
      {...(isAndroid && {
        scrollEnabled: false,
        injectedJavaScript: heightScript,
        onMessage: ({ nativeEvent }) => setHeight(heightIn(nativeEvent.data) ?? height),
        containerStyle: [styles.page, { flex: 0, height }],
      })}
    />
  )
  return isAndroid ? (
    <ScrollView ref={scroll} showsVerticalScrollIndicator={false} style={styles.fill}>
      {page}
    </ScrollView>
  ) : (
    page
  )
}

const anywhere = ['*']

/** What a site refuses it explains on a page; only our own backend has none. */
const isForPrograms = (url: string) => url.startsWith(`${settings.webBaseUrl}/api/`)

/** Other addresses load nothing here; those for mail and calls go to the apps that know them. */
const mayLoad = ({ url, isTopFrame }: ShouldStartLoadRequest) => {
  if (/^(mailto|tel|sms):/i.test(url)) Linking.openURL(url).catch(() => {})
  return /^(https?:|about:blank)/i.test(url) || isTopFrame === false
}

const styles = StyleSheet.create({ fill: { flex: 1 }, page: { paddingBottom: 10 } })
