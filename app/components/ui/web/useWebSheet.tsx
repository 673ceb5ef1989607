import { type ComponentProps, useCallback, useRef, useState } from 'react'
import { WebViewModal, type WebViewModalHandle } from './WebViewModal.tsx'

/** Opens pages of the web in the sheet, which the caller draws beside its own content. */
export function useWebSheet(props?: Omit<ComponentProps<typeof WebViewModal>, 'ref' | 'sourceUrl'>) {
  const sheet = useRef<WebViewModalHandle>(null)
  const [sourceUrl, setSourceUrl] = useState<string>()
  const openPage = useCallback((url: string) => {
    setSourceUrl(url)
    sheet.current?.open()
  }, [])
  return { openPage, webSheet: <WebViewModal {...props} ref={sheet} sourceUrl={sourceUrl} /> }
}
