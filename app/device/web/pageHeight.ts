import { parseJson } from '../../domain/parseJson.ts'

/**
 * Runs inside the page: tells how high its content is, now and whenever that changes. One timer a page will do.
 * A page that is as high as its view and a footer more would grow with it for ever: it gets its first view back, and
 * scrolls there by itself.
 */
export const heightScript = `(() => {
  const body = document.body
  if (!body || body.heightTimer) return
  let told, view
  const tell = height => {
    told = height
    view = innerHeight
    window.ReactNativeWebView.postMessage(JSON.stringify({ event: 'documentHeight', documentHeight: height }))
  }
  const measure = () => {
    const height = Math.max(body.clientHeight, body.scrollHeight)
    const grown = innerHeight - view
    if (grown > 0 && height > told && Math.abs(height - told - grown) < 2) {
      clearInterval(body.heightTimer)
      tell(view)
    } else if (height !== told) tell(height)
  }
  measure()
  body.heightTimer = setInterval(measure, 200)
})()
true`

/** The height that the page tells, if that is what its message is about. */
export function heightIn(message: string): number | undefined {
  const { event, documentHeight } = (parseJson(message) ?? {}) as { event?: unknown; documentHeight?: unknown }
  return event === 'documentHeight' && typeof documentHeight === 'number' && documentHeight > 0
    ? documentHeight
    : undefined
}
