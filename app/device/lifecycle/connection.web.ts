export const isConnected = () => navigator.onLine

export function onConnection(listener: (isConnected: boolean) => void): () => void {
  const tell = () => listener(isConnected())
  window.addEventListener('online', tell)
  window.addEventListener('offline', tell)
  return () => {
    window.removeEventListener('online', tell)
    window.removeEventListener('offline', tell)
  }
}
