type Handler = (error: unknown, isFatal?: boolean) => void

/** Takes over whatever no code caught. Without the engine's own handler, such an error no longer ends the app. */
export function onUncaughtError(handler: Handler): () => void {
  const { ErrorUtils } = globalThis as unknown as {
    ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void }
  }
  const before = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler(handler)
  return () => ErrorUtils.setGlobalHandler(before)
}

/** For code that runs only now: where it cannot, the bundler reports the end of the app and goes on without it. */
export async function loadCode<T>(load: () => Promise<T>): Promise<T> {
  const thrown: unknown[] = []
  const stop = onUncaughtError(error => thrown.push(error))
  const loading = load()
  stop()
  const code = await loading
  if (thrown.length > 0) throw thrown[0]
  return code
}
