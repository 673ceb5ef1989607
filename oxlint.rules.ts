import { createRequire } from 'node:module'
import { dirname, join, relative } from 'node:path/posix'

/** React Native's own reader of colours: a number, or null for any other text. */
const readColor: (text: string) => number | null = createRequire(import.meta.url)('@react-native/normalize-colors')

const isRawColor = (text: string) => Boolean(readColor(text)) || /\b(rgb|hsl)a?\(/.test(text)

interface Node {
  readonly parent?: Node
  readonly name?: { readonly name: string }
  readonly value?: unknown
}
interface Context {
  readonly filename: string
  report(found: { node: object; message: string }): void
}

/** The colour of one stroke belongs to the drawing. */
const isStroke = ({ parent }: Node) => ['fill', 'stroke'].includes(parent?.name?.name ?? '')

const message =
  'Colours have names, given by use: take one from components/ui/theme.ts or add it there. Drawings with colours of their own live in components/ui/pictures/.'

const namedColors = {
  create: ({ report }: Context) => ({
    Literal(node: Node) {
      if (typeof node.value === 'string' && isRawColor(node.value) && !isStroke(node)) report({ node, message })
    },
    TemplateElement(node: Node & { value: { raw: string } }) {
      if (isRawColor(node.value.raw)) report({ node, message })
    },
  }),
}

/** Each may use those before it. */
const areas = ['users', 'listings', 'orders', 'messages', 'buying', 'selling', 'discovery', 'live']
const shared: Readonly<Record<string, readonly string[]>> = { domain: ['records', 'time'], components: ['ui'] }
/** What gathers all areas at the top of a room. */
const gathers = ['store/root.ts', 'tasks/root.ts']

/** The room of a file, and its folder there; none at the top of the room. */
const placeOf = (file: string) => {
  const [, room = '', folder = ''] = /^(\w+)\/(?:(\w+)\/)?/.exec(file) ?? []
  return { room, folder }
}

const areaOrder = {
  create({ filename, report }: Context) {
    const file = relative(join(import.meta.dirname, 'app'), filename)
    const { room, folder } = placeOf(file)
    const level = areas.indexOf(folder)
    return {
      Program(node: object) {
        if (folder && level < 0 && !shared[room]?.includes(folder))
          report({ node, message: `${room}/ has the folders ${[...areas, ...(shared[room] ?? [])].join(', ')}.` })
      },
      ImportDeclaration(node: { importKind?: string; source: { value: string } }) {
        if (node.importKind === 'type' || !node.source.value.startsWith('.') || gathers.includes(file)) return
        const used = placeOf(join(dirname(file), node.source.value))
        if (used.room === room && areas.indexOf(used.folder) > level)
          report({
            node,
            message: folder
              ? `${folder}/ may use only the areas before it: ${areas.slice(0, Math.max(level, 0)).join(', ') || 'none'}.`
              : `The top of ${room}/ knows no area.`,
          })
      },
    }
  },
}

interface Attribute {
  readonly name?: { readonly name: string }
  readonly value?: { readonly value?: unknown } | null
}

const heardNotices = {
  create: ({ report }: Context) => ({
    JSXOpeningElement(node: { attributes: readonly Attribute[] }) {
      const find = (wanted: string) => node.attributes.find(({ name }) => name?.name === wanted)
      const role = find('role')?.value?.value
      if ((role === 'alert' || role === 'status') && !find('aria-live'))
        report({ node, message: `Android reads out a role "${role}" only with aria-live="polite".` })
    },
  }),
}

export default {
  meta: { name: 'house' },
  rules: { 'named-colors': namedColors, 'area-order': areaOrder, 'heard-notices': heardNotices },
}
