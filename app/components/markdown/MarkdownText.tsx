import { lexer } from 'marked'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { WebViewModal, type WebViewModalHandle } from '../WebViewModal.tsx'
import { MarkdownBlocks } from './MarkdownBlock.tsx'
import { OpenLink } from './MarkdownRuns.tsx'

/** More than a screen shows at first, and little enough to be drawn between two frames. */
const portion = 40

export const MarkdownText = ({ text }: { text: string }) => {
  const sheet = useRef<WebViewModalHandle>(null)
  const [url, setUrl] = useState<string>()
  const [count, setCount] = useState(portion)
  const blocks = useMemo(() => lexer(text), [text])

  // A long text can be read and scrolled while its end is still being drawn.
  useEffect(() => {
    if (count >= blocks.length) return
    const timer = setTimeout(() => setCount(count + portion))
    return () => clearTimeout(timer)
  }, [count, blocks])

  const open = useCallback((next: string) => {
    setUrl(next)
    sheet.current?.open()
  }, [])

  return (
    <OpenLink value={open}>
      <MarkdownBlocks tokens={blocks.slice(0, count)} />
      <WebViewModal ref={sheet} sourceUrl={url} />
    </OpenLink>
  )
}
