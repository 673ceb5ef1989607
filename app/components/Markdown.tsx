import { lazy, Suspense } from 'react'
import { keepTrying } from '../domain/keepTrying.ts'
import { LogoLoader } from './LogoLoader.tsx'

/** It brings a parser along, and is fetched as soon as a screen that shows such texts is. */
const loading = keepTrying(() => import('./markdown/MarkdownText.tsx'))
const MarkdownText = lazy(async () => ({ default: (await loading).MarkdownText }))

/** A text with headings, lists and links, as editors write it. */
export const Markdown = ({ text }: { text: string }) => (
  <Suspense fallback={<LogoLoader />}>
    <MarkdownText text={text} />
  </Suspense>
)
