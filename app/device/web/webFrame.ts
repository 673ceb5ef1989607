import { parseJson } from '../../domain/parseJson.ts'
import { settings } from '../../settings.ts'
import type { WebPageHandle, WebPageProps } from './WebPage.tsx'

/**
 * Tells where the page in a frame is. The browser shows the inside of a frame only where it has a page of our own site:
 * of other sites, and of what could not be loaded, nothing is known but the address that was asked for.
 */
export function watchFrame(
  frame: HTMLIFrameElement,
  url: string,
  { onNavigate, onFail }: Pick<WebPageProps, 'onNavigate' | 'onFail'>,
) {
  let asked = url
  let hasShown = false

  const inside = () => {
    try {
      return frame.contentWindow?.location.href ? frame.contentWindow : null
    } catch {
      return null
    }
  }
  const tell = (url: string, isLoading: boolean) => {
    const { canGoBack, canGoForward } = inside()?.navigation ?? { canGoBack: hasShown, canGoForward: false }
    onNavigate({ url, canGoBack, canGoForward, isLoading })
  }
  const move = (way: 'back' | 'forward') => (inside()?.navigation ?? history)[way]()

  const leave = ({ destination: { url, sameDocument } }: NavigateEvent) => {
    if (!sameDocument) asked = url
    tell(url, !sameDocument)
  }
  const arrive = () => {
    const page = inside()
    if (page) {
      asked = page.location.href
      hasShown = true
      page.navigation.addEventListener('navigate', leave)
      page.addEventListener('keydown', press)
    }
    if (page ? !isReadable(page) : isOurs(asked)) onFail?.(asked)
    tell(asked, false)
  }
  const press = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') window.dispatchEvent(new KeyboardEvent('keydown', { key }))
  }
  /** Hosted pages tell their address, and a button of theirs the one that it would lead back to. */
  const hear = ({ source, origin, data }: MessageEvent<unknown>) => {
    if (source !== frame.contentWindow || origin !== home) return
    const message = parseJson(typeof data === 'string' ? data : null) as { event?: unknown; url?: unknown } | null
    if (message?.event === 'navigation' && typeof message.url === 'string') tell(message.url, false)
  }

  tell(asked, true)
  frame.addEventListener('load', arrive)
  window.addEventListener('message', hear)
  return {
    goBack: () => move('back'),
    goForward: () => move('forward'),
    reload: () => frame.contentWindow?.location.replace(asked),
    release() {
      frame.removeEventListener('load', arrive)
      window.removeEventListener('message', hear)
    },
  } satisfies WebPageHandle & { release: () => void }
}

const home = new URL(settings.webBaseUrl).origin
export const isOurs = (url: string) => new URL(url).origin === home

/** What a site refuses it may explain on a page. */
const isReadable = ({ document, performance }: Window) => {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const status = load?.responseStatus ?? 200
  return status < 400 || (status < 500 && document.contentType === 'text/html')
}
