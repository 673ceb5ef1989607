import { Fragment, type ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import type { TagsOf, TextKey, Values, ValuesOf } from '../../../i18n/keys.ts'
import { runs } from '../../../i18n/runs.ts'
import { fill, findText } from '../../../i18n/t.ts'
import { fontBold, materialTheme } from '../theme.ts'
import { AppText, type AppTextProps } from './AppText.tsx'

type Draw = (text: string) => ReactNode

type Props<Key extends TextKey> = Omit<AppTextProps, 'children'> & {
  textKey: Key
  /** What draws each tag's words, inside the style of the whole text. Bold and muted tags need none. */
  tags?: { [Tag in TagsOf<Key>]?: Draw }
} & ({} extends ValuesOf<Key> ? { values?: Values } : { values: Values & ValuesOf<Key> })

/** A text of the table with marked words: bold, coloured, or an image in their place. */
export const RichText = <Key extends TextKey>({ textKey, values, tags, ...text }: Props<Key>) => {
  const draw: Record<string, Draw | undefined> = { bold, b: bold, boldItalic, muted, ...tags }
  return (
    <AppText {...text}>
      {/* Cut before the values go in: a name that looks like a tag stays a name. */}
      {runs(findText(textKey, values) ?? '').map((run, place) => {
        const words = fill(run.text, values)
        const drawTag = draw[run.tag ?? '']
        return <Fragment key={place}>{drawTag ? drawTag(words) : words}</Fragment>
      })}
    </AppText>
  )
}

const bold: Draw = text => <Text style={styles.bold}>{text}</Text>
const boldItalic: Draw = text => <Text style={[styles.bold, styles.italic]}>{text}</Text>
const muted: Draw = text => <Text style={styles.muted}>{text}</Text>

const styles = StyleSheet.create({
  bold: { fontFamily: fontBold, fontWeight: 'normal' },
  italic: { fontStyle: 'italic' },
  muted: { color: materialTheme.COLORS.MUTED },
})
