import { parseJson } from '../domain/parseJson.ts'

/** Runs inside the page: tells how high its content is, now and whenever that changes. One timer a page will do. */
export const heightScript = `(() => {
  const body = document.body
  if (!body || body.heightTimer) return
  let told
  const measure = () => {
    const height = Math.max(body.clientHeight, body.scrollHeight)
    if (height === told) return
    told = height
    window.ReactNativeWebView.postMessage(JSON.stringify({ event: 'documentHeight', documentHeight: height }))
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
