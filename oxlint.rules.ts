import { createRequire } from 'node:module'

/** React Native's own reader of colours: a number, or null for any other text. */
const readColor: (text: string) => number | null = createRequire(import.meta.url)('@react-native/normalize-colors')

const isRawColor = (text: string) => Boolean(readColor(text)) || /\b(rgb|hsl)a?\(/.test(text)

interface Node {
  readonly parent?: Node
  readonly name?: { readonly name: string }
  readonly value?: unknown
}

/** The colour of one stroke belongs to the drawing. */
const isStroke = ({ parent }: Node) => ['fill', 'stroke'].includes(parent?.name?.name ?? '')

const message =
  'Colours have names, given by use: take one from components/theme.ts or add it there. Drawings with colours of their own live in components/pictures/.'

const namedColors = {
  create: ({ report }: { report: (found: { node: Node; message: string }) => void }) => ({
    Literal(node: Node) {
      if (typeof node.value === 'string' && isRawColor(node.value) && !isStroke(node)) report({ node, message })
    },
    TemplateElement(node: Node & { value: { raw: string } }) {
      if (isRawColor(node.value.raw)) report({ node, message })
    },
  }),
}

export default { meta: { name: 'house' }, rules: { 'named-colors': namedColors } }
