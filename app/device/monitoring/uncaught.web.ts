type Handler = (error: unknown, isFatal?: boolean) => void

/** React could draw the page at its second attempt, be it with the notice of a boundary. */
const isRecovered = (error: unknown) => /React (error #520|was able to recover)/.test(String(error))

/** A failed promise leaves the page as it was, so it is not fatal. */
export function onUncaughtError(handler: Handler): () => void {
  const thrown = ({ error }: ErrorEvent) => {
    // Without an error object it is the browser's own remark, such as a resize that came too late.
    if (error) handler(error, !isRecovered(error))
  }
  const refused = ({ reason }: PromiseRejectionEvent) => handler(reason, false)
  window.addEventListener('error', thrown)
  window.addEventListener('unhandledrejection', refused)
  return () => {
    window.removeEventListener('error', thrown)
    window.removeEventListener('unhandledrejection', refused)
  }
}

export const loadCode = <T>(load: () => Promise<T>): Promise<T> => load()
