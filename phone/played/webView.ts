import type { Device, Natives } from './device.ts'
import type { Views } from './views.ts'

/** The system's browser in a view of the app. It shows no pages, but asks, tells and goes as a real one does. */
export function createWebView({ platform, call }: Device, views: Views) {
  const asked = new Map<number, (may: boolean) => void>()
  const pages: string[] = []
  let now = -1

  const view = () => {
    const found = views.shown().find(({ family }) => family.viewName === 'RNCWebView')
    if (!found) throw new Error('There is no page of the web')
    return found
  }
  const place = () => ({ url: pages[now], canGoBack: now > 0, canGoForward: now < pages.length - 1, title: '' })
  function load() {
    views.fire(view(), 'topLoadingStart', { ...place(), loading: true })
    views.fire(view(), 'topLoadingProgress', { ...place(), progress: 1 })
    views.fire(view(), 'topLoadingFinish', { ...place(), loading: false })
  }
  /** Android goes past the queue of events. */
  const tell = (method: 'onShouldStartLoadWithRequest' | 'onMessage', details: object) => {
    const { messagingModuleName } = view().props
    const nativeEvent = { ...place(), ...details }
    if (platform === 'ios') views.fire(view(), `top${method.slice(2)}`, nativeEvent)
    else call('RNCWebViewMessagingModule', method, { nativeEvent, messagingModuleName })
  }
  /** The app may keep a page from being loaded. */
  const asks = (url: string) =>
    new Promise<boolean>(resolve => {
      const lockIdentifier = asked.size + 1
      asked.set(lockIdentifier, resolve)
      tell('onShouldStartLoadWithRequest', { url, lockIdentifier })
    })

  views.onCommand('RNCWebView', command => {
    if (command === 'goBack') now--
    if (command === 'goForward') now++
    load()
  })
  const natives: Natives = {
    RNCWebViewModule: {
      shouldStartLoadWithLockIdentifier: (may: boolean, lock: number) => asked.get(lock)?.(may),
    },
  }
  return {
    natives,
    /** Goes to the page that the app asks for, or follows a link on it. */
    async goTo(url = (view().props.newSource as { uri: string }).uri) {
      if (!(await asks(url))) return
      pages.splice(++now, Infinity, url)
      load()
    },
    /** What the page tells the app. */
    say: (data: object) => tell('onMessage', { data: JSON.stringify(data) }),
  }
}
