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
