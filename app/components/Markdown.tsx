import { keepTrying } from '../device/keepTrying'
import { onDemand } from './onDemand.tsx'

/** It brings a parser along, and is fetched as soon as a screen that shows such texts is. */
const loading = keepTrying(() => import('./markdown/MarkdownText.tsx'))

/** A text with headings, lists and links, as editors write it. */
export const Markdown = onDemand(async () => (await loading).MarkdownText)
