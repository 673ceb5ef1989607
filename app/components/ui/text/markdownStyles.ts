import { StyleSheet } from 'react-native'
import { isAndroid } from '../../../device/platform'
import { BASE, fontBold, lineHeightOf, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

const headingOf = (fontSize: number) => ({ fontSize, lineHeight: lineHeightOf(fontSize) })
const box = {
  padding: 10,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: COLORS.DEFAULT,
  backgroundColor: COLORS.GREY_LIGHT,
}
const fixed = { fontFamily: isAndroid ? 'monospace' : 'Menlo' }

/** The look of each element, by its name. */
export const markdownStyles = StyleSheet.create({
  body: { fontSize: 16, lineHeight: 26, textAlign: 'justify' },
  paragraph: { marginVertical: 10 },
  heading1: headingOf(32),
  heading2: { ...headingOf(24), marginTop: 20 },
  heading3: { ...headingOf(18), marginTop: 20 },
  heading4: headingOf(16),
  heading5: headingOf(13),
  heading6: headingOf(11),
  strong: { fontFamily: fontBold, fontWeight: 'normal' },
  em: { fontStyle: 'italic' },
  del: { textDecorationLine: 'line-through' },
  link: { color: COLORS.PRIMARY, textDecorationLine: 'underline' },
  hr: { height: 1, marginVertical: 10, backgroundColor: COLORS.TRUE_BLACK },
  blockquote: {
    marginVertical: 10,
    paddingHorizontal: BASE,
    borderLeftWidth: 4,
    borderLeftColor: COLORS.INPUT,
    backgroundColor: COLORS.GREY_LIGHT,
  },
  // Room above and below would push into the lines beside it.
  codeInline: { ...box, ...fixed, paddingVertical: 0 },
  codeBlock: { ...box, marginVertical: 10 },
  code: { ...fixed, fontSize: 14, lineHeight: 22 },
  list: { marginVertical: 10, gap: 6 },
  item: { flexDirection: 'row' },
  // Narrow lines would be torn apart.
  itemText: { textAlign: 'left' },
  marker: { minWidth: 24 },
  itemContent: { flex: 1 },
  table: { marginVertical: 10, borderWidth: 1, borderRadius: 3, borderColor: COLORS.TRUE_BLACK },
  row: { flexDirection: 'row', borderColor: COLORS.TRUE_BLACK },
  ruled: { borderTopWidth: 1 },
  cell: { flex: 1, padding: 5 },
})
