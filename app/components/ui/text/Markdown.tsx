import { onDemand } from '../page/onDemand.tsx'

/** A text with headings, lists and links, as editors write it. */
export const Markdown = onDemand(
  async () => (await import('./MarkdownText.tsx')).MarkdownText,
  // It brings a parser along.
  { isNeeded: true },
)
