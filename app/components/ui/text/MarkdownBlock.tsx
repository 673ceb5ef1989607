import type { Token, Tokens } from 'marked'
import { memo } from 'react'
import { Text, View } from 'react-native'
import { materialTheme } from '../theme.ts'
import { AppText, type AppTextProps } from './AppText.tsx'
import { MarkdownRuns } from './MarkdownRuns.tsx'
import { markdownStyles as styles } from './markdownStyles.ts'
import { wordsOfHtml } from './plainText.ts'

const { COLORS } = materialTheme

export const MarkdownBlocks = ({ tokens }: { tokens: Token[] }) =>
  tokens.map((token, place) => <MarkdownBlock key={place} token={token as Tokens.Generic} />)

const Body = ({ style, ...text }: AppTextProps) => (
  <AppText selectable android_hyphenationFrequency="normal" {...text} style={[styles.body, style]} />
)

/** A paragraph, a list or whatever else stands by itself. */
const MarkdownBlock = memo(({ token }: { token: Tokens.Generic }) => {
  switch (token.type) {
    case 'heading':
      return (
        <AppText
          bold
          selectable
          role="heading"
          aria-level={token.depth}
          color={token.depth! <= 2 ? COLORS.PRIMARY : undefined}
          style={styles[`heading${token.depth as 1 | 2 | 3 | 4 | 5 | 6}`]}
        >
          <MarkdownRuns tokens={token.tokens} />
        </AppText>
      )
    case 'paragraph':
      return (
        <Body style={styles.paragraph}>
          <MarkdownRuns tokens={token.tokens} />
        </Body>
      )
    case 'text':
      return (
        <Body style={styles.itemText}>
          <MarkdownRuns tokens={token.tokens ?? [token]} />
        </Body>
      )
    case 'html': {
      const words = wordsOfHtml(token.text)
      return words ? <Body style={styles.paragraph}>{words}</Body> : null
    }
    case 'list':
      return <List {...(token as Tokens.List)} />
    case 'table':
      return <Table {...(token as Tokens.Table)} />
    case 'blockquote':
      return (
        <View style={styles.blockquote}>
          <MarkdownBlocks tokens={token.tokens ?? []} />
        </View>
      )
    case 'code':
      return (
        <View style={styles.codeBlock}>
          <AppText selectable>
            <Text style={styles.code}>{token.text}</Text>
          </AppText>
        </View>
      )
    case 'hr':
      return <View style={styles.hr} />
    default:
      return null
  }
})

const markerOf = ({ ordered, start }: Tokens.List, { task, checked }: Tokens.ListItem, place: number) => {
  if (task) return checked ? '☑' : '☐'
  return ordered ? `${Number(start) + place}.` : '•'
}

const List = (list: Tokens.List) => (
  <View role="list" style={styles.list}>
    {list.items.map((item, place) => (
      <View key={place} role="listitem" style={styles.item}>
        <Body style={styles.marker}>{markerOf(list, item, place)}</Body>
        <View style={styles.itemContent}>
          <MarkdownBlocks tokens={item.tokens} />
        </View>
      </View>
    ))}
  </View>
)

const Table = ({ header, rows }: Tokens.Table) => (
  <View role="table" style={styles.table}>
    {[header, ...rows].map((cells, place) => (
      <View key={place} role="row" style={[styles.row, place > 0 && styles.ruled]}>
        {cells.map((cell, column) => (
          <View key={column} role={cell.header ? 'columnheader' : 'cell'} style={styles.cell}>
            <AppText selectable bold={cell.header} style={{ textAlign: cell.align ?? 'left' }}>
              <MarkdownRuns tokens={cell.tokens} />
            </AppText>
          </View>
        ))}
      </View>
    ))}
  </View>
)
