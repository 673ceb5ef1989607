import { lexer } from 'marked'
import { useEffect, useMemo, useState } from 'react'
import { useWebSheet } from '../web/useWebSheet.tsx'
import { MarkdownBlocks } from './MarkdownBlock.tsx'
import { OpenLink } from './MarkdownRuns.tsx'

/** More than a screen shows at first, and little enough to be drawn between two frames. */
const portion = 40

export const MarkdownText = ({ text }: { text: string }) => {
  const { openPage, webSheet } = useWebSheet()
  const [count, setCount] = useState(portion)
  const blocks = useMemo(() => lexer(text), [text])

  // A long text can be read and scrolled while its end is still being drawn.
  useEffect(() => {
    if (count >= blocks.length) return
    const timer = setTimeout(() => setCount(count + portion))
    return () => clearTimeout(timer)
  }, [count, blocks])

  return (
    <OpenLink value={openPage}>
      <MarkdownBlocks tokens={blocks.slice(0, count)} />
      {webSheet}
    </OpenLink>
  )
}
