import { useRef, useState } from 'react'
import { Button } from '../../../components/Button.tsx'
import { WebViewModal, type WebViewModalHandle } from '../../../components/WebViewModal.tsx'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'

const pages = {
  'An article': `${settings.cmsBaseUrl}/articles/packing-plants`,
  'A page that does not load': `${settings.cmsBaseUrl}/articles/nowhere`,
  'An address that cannot be read': 'https://',
}

export const WebPages = () => {
  const sheet = useRef<WebViewModalHandle>(null)
  const [url, setUrl] = useState<string>()
  const show = (next: string) => {
    setUrl(next)
    sheet.current?.open()
  }
  return (
    <Shown as="WebViewModal">
      {Object.entries(pages).map(([name, url]) => (
        <Button key={name} clear height={48} title={name} onPress={() => show(url)} />
      ))}
      <WebViewModal ref={sheet} sourceUrl={url} />
    </Shown>
  )
}
