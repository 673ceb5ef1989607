import type { Token } from 'marked'
import { createContext, use } from 'react'
import { type GestureResponderEvent, Text } from 'react-native'
import { openUrl } from '../../../device/links/openUrl'
import { isForOtherApps, webAddress } from '../../../domain/webAddress.ts'
import { settings } from '../../../settings.ts'
import { markdownStyles as styles } from './markdownStyles.ts'
import { plainText } from './plainText.ts'

/** Shows a page of the web. */
export const OpenLink = createContext<(href: string) => void>(() => {})

/** The words of a paragraph, each in its look. */
export const MarkdownRuns = ({ tokens }: { tokens?: Token[] }) =>
  tokens?.map((token, place) => <Run key={place} token={token} />)

const Run = ({ token }: { token: Token }) => {
  switch (token.type) {
    case 'strong':
    case 'em':
    case 'del':
      return (
        <Text style={styles[token.type]}>
          <MarkdownRuns tokens={token.tokens} />
        </Text>
      )
    case 'link':
      return <Link href={token.href} tokens={token.tokens} />
    case 'codespan':
      return <Text style={styles.codeInline}>{token.text}</Text>
    case 'br':
      return '\n'
    case 'html':
      return /^<br\b/i.test(token.text) ? '\n' : null
    case 'escape':
      return token.text
    default:
      if ('tokens' in token && token.type !== 'image') return <MarkdownRuns tokens={token.tokens} />
      // The lines of the source are not those of the page.
      return 'text' in token ? plainText(token.text).replace(/\s*\n\s*/g, ' ') : null
  }
}

/** Our own pages may be named by their path alone; what leads nowhere stays a plain text. */
const Link = ({ href, tokens }: { href: string; tokens?: Token[] }) => {
  const open = use(OpenLink)
  const address = isForOtherApps(href) ? href : webAddress(href, settings.webBaseUrl)?.href
  if (!address) return <MarkdownRuns tokens={tokens} />

  const press = (event: GestureResponderEvent) => {
    event.preventDefault()
    if (isForOtherApps(address)) openUrl(address)
    else open(address)
  }
  // Only browsers know addresses of texts: it lets the keyboard reach them.
  return (
    <Text role="link" style={styles.link} onPress={press} {...{ href: address }}>
      <MarkdownRuns tokens={tokens} />
    </Text>
  )
}
