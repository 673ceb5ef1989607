import { useRef, useState } from 'react'
import { Button } from '../../../components/ui/Button.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { WebViewModal, type WebViewModalHandle } from '../../../components/ui/web/WebViewModal.tsx'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'

const pages = {
  'Pages with links': `${settings.webBaseUrl}/editorials`,
  'A page that is not there': `${settings.webBaseUrl}/api/nowhere`,
  'An address that cannot be read': 'https://',
}

export const WebPages = () => {
  const sheet = useRef<WebViewModalHandle>(null)
  const [url, setUrl] = useState<string>()
  const [ended, setEnded] = useState('')
  const show = (next: string) => {
    setUrl(next)
    setEnded('')
    sheet.current?.open()
  }
  return (
    <Shown as="WebViewModal: the article on variegation closes it">
      {Object.entries(pages).map(([name, page]) => (
        <Button key={name} clear height={48} title={name} onPress={() => show(page)} />
      ))}
      <AppText center muted>
        {ended}
      </AppText>
      <WebViewModal
        ref={sheet}
        sourceUrl={url}
        closeUrls={['/variegation-explained/']}
        handleClose={(at = 'the cross') => setEnded(`Ended by ${at}`)}
        onClose={() => setEnded(last => `${last || 'Ended'}, closed`)}
      />
    </Shown>
  )
}
