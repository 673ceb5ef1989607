import { useImperativeHandle, useRef, useState } from 'react'
import type { WebPageHandle, WebPlace } from '../../../device/web/WebPage'
import { leadsBack, webAddress, withMobileMark } from '../../../domain/webAddress.ts'
import { t } from '../../../i18n/t.ts'
import { settings } from '../../../settings.ts'
import { BottomSheet, type BottomSheetHandle } from '../sheets/BottomSheet.tsx'
import type { LoadStep } from './LoadBand.tsx'
import { WebBar } from './WebBar.tsx'
import { WebContent } from './WebContent.tsx'

export interface WebViewModalHandle {
  readonly open: () => void
  readonly close: () => void
}
interface Props {
  ref?: React.Ref<WebViewModalHandle>
  sourceUrl?: string | null
  /** Loads the address as it is, without the mark that tells our web site of the app. */
  removeMobileParam?: boolean
  /** Paths of our web site that close the sheet; its first page always does. */
  closeUrls?: readonly string[]
  /** Just before the sheet closes by itself, with the address that it came to, or by its cross, without one. */
  handleClose?: (url?: string) => void
  /** However it was closed. */
  onClose?: () => void
  modalTopOffset?: number
}

/** The browser of the app: a sheet with a web page. */
export const WebViewModal = (props: Props) => {
  const { ref, sourceUrl, removeMobileParam = false, closeUrls, handleClose, onClose, modalTopOffset = 90 } = props
  const sheet = useRef<BottomSheetHandle>(null)
  const page = useRef<WebPageHandle>(null)
  const [visit, setVisit] = useState(0)
  const [url, setUrl] = useState<string>()
  const [place, setPlace] = useState<WebPlace>()
  const [step, setStep] = useState<LoadStep>()
  useImperativeHandle(ref, () => ({
    open: () => {
      setVisit(visit + 1)
      setUrl(undefined)
      setPlace(undefined)
      setStep(undefined)
      sheet.current?.open()
    },
    close: () => sheet.current?.close(),
  }))

  const address = sourceUrl && !removeMobileParam ? webAddress(sourceUrl) : undefined
  const wanted = address ? withMobileMark(address) : sourceUrl
  // A caller may forget the address as soon as the sheet begins to close.
  if (wanted && wanted !== url) setUrl(wanted)
  const follow = (now: WebPlace) => {
    setPlace(now)
    setStep(last => (!now.isLoading ? 'end' : last === 'progress' ? last : 'start'))
    if (leadsBack(now.url, settings.webBaseUrl, closeUrls)) sheet.current?.close(() => handleClose?.(now.url))
  }

  return (
    <BottomSheet
      ref={sheet}
      aria-label={t('screen:web:Page')}
      top={modalTopOffset}
      onClose={onClose}
      bar={<WebBar place={place} step={step} page={page} onClose={() => sheet.current?.close(() => handleClose?.())} />}
    >
      {url && (
        <WebContent
          key={visit}
          ref={page}
          url={url}
          onNavigate={follow}
          onProgress={() => setStep(last => (last === 'start' ? 'progress' : last))}
        />
      )}
    </BottomSheet>
  )
}
