import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Platform } from '../../scripts/build.ts'
import { type Language, languages } from './languages.ts'
import { packages } from './packages.ts'
import { optional, type Shape, something } from './shape.ts'

export interface ExpoFunction {
  readonly isAsync: boolean
  /** Unknown where the code only names what it calls. */
  readonly takes?: readonly Shape[]
}
/** A module, or one of its classes or views. */
export interface ExpoPart {
  name?: string
  readonly functions: Record<string, ExpoFunction>
  readonly properties: string[]
  readonly props: string[]
  readonly events: string[]
}
export interface ExpoModule extends ExpoPart {
  readonly classes: ExpoPart[]
  readonly views: ExpoPart[]
}

const part = (name?: string): ExpoPart => ({ name, functions: {}, properties: [], props: [], events: [] })

/** Without comments, and without brackets in texts, so that the remaining ones can be counted. */
const clean = (code: string) =>
  code.replaceAll(/"""[\s\S]*?"""|"((?:[^"\\]|\\.)*)"|\/\/.*|\/\*[\s\S]*?\*\//g, (_, text?: string) =>
    text === undefined ? '' : `"${text.replaceAll(/[^\w.-]/g, '')}"`,
  )

/** The inside of brackets has commas of its own. */
function withoutInside(list: string): string {
  const less = list.replaceAll(/<[^<>]*>|\[[^[\]]*\]|\([^()]*\)/g, '')
  return less === list ? list : withoutInside(less)
}

/** Parameters as their types: `name: String?, promise: Promise`. */
const shapesOf = (list: string, { simple }: Language) =>
  withoutInside(list)
    .split(',')
    .filter(parameter => parameter.trim() && !/:\s*Promise\s*$/.test(parameter))
    .map(parameter => {
      const [type = '', byItself] = parameter.replace(/^[^:]*:?/, '').split('=')
      const shape = simple[type.trim().replace(/\?$/, '')] ?? something
      return byItself !== undefined || type.trim().endsWith('?') ? optional(shape) : shape
    })

/** `@JS func name(parameter: Type)` in a class that is marked as a module. */
function readMarked(code: string, name: string, language: Language): ExpoModule {
  const module = { ...part(name), classes: [], views: [] }
  const marked =
    /@JS(?:\([^)]*\))?\s+(?:@\w+\s+)*(suspend\s+)?(va[lr]|let|func?)\s+(\w+)\s*(?:\(([^)]*)\)(\s*async)?)?/g
  for (const [, suspends, kind = '', name = '', list = '', waits] of code.matchAll(marked))
    if (kind.startsWith('fun'))
      module.functions[name] = { isAsync: Boolean(suspends ?? waits), takes: shapesOf(list, language) }
    else module.properties.push(name)
  return module
}

/** A brace, or a word of the description with the first thing in its brackets. */
const entries =
  /[{}]|(?<![\w.@])(Name|Class|View|Prop|Events|Property|Constant|(?:Static)?(?:Async|Suspend)?Function)(?:<[^({]*>)?\s*\(\s*"?([\w.]*)/g

/** `ModuleDefinition { Name("…") Function("…") { … } Class(…) { … } View(…) { … } }` */
function readDescribed(code: string, texts: Readonly<Record<string, string>>, language: Language): ExpoModule {
  const module: ExpoModule = { ...part(), classes: [], views: [] }
  /** What several views have in common stands in a function of its own. */
  const common = part()
  const open: { readonly depth: number; readonly part: ExpoPart }[] = [{ depth: 1, part: module }]
  let depth = 0
  for (const { 0: found, 1: word, 2: raw = '', index } of code.matchAll(entries)) {
    if (found === '{') depth++
    if (found === '}') depth--
    while (open.length > 0 && depth < open.at(-1)!.depth) open.pop()
    if (!word) continue

    const target = open.at(-1)?.part ?? common
    const name = texts[raw] ?? raw.replace(/\.self$/, '')
    const after = code.slice(index + found.length).replace(/^"/, '')
    if (word === 'Name') target.name = name
    else if (word === 'Prop') target.props.push(name)
    else if (word === 'Events') target.events.push(...(/^[^)]*/.exec(`"${name}${after}`)?.[0].match(/\w+/g) ?? []))
    else if (word === 'Class' || word === 'View') {
      const inner = part(name)
      module[word === 'Class' ? 'classes' : 'views'].push(inner)
      open.push({ depth: depth + 1, part: inner })
    } else if (word.endsWith('Function')) {
      const head = language.head.exec(after)
      const takes = head ? shapesOf(head.groups?.typed ?? head.groups?.plain ?? '', language) : undefined
      // What belongs to an object gets it first.
      if (target !== module && !word.startsWith('Static')) takes?.shift()
      target.functions[name] = { isAsync: /Async|Suspend/.test(word), takes }
    } else target.properties.push(name)
  }
  for (const view of module.views) {
    view.props.push(...common.props)
    view.events.push(...common.events)
    Object.assign(view.functions, common.functions)
  }
  return module
}

/** The modules that packages describe in Expo's way, in the platform's own language. */
export function readExpoModules(platform: Platform): Readonly<Record<string, ExpoModule>> {
  const language = languages[platform]
  const modules = packages.flatMap(({ folder, name }) => {
    if (!/expo/.test(name)) return []
    const codes = globSync(language.files, { cwd: folder }).map(file => clean(readFileSync(join(folder, file), 'utf8')))
    const texts = Object.fromEntries(
      codes.flatMap(code =>
        // Events may be listed under one name.
        [...code.matchAll(/\b(?:val|let) (\w+)[^=\n]*= (?:"([^"]*)"|(?:\[|arrayOf\()\s*("[^\])]*))/g)].map(
          ([, name, text, list]) => [name, text ?? list],
        ),
      ),
    )
    return codes.flatMap(code => {
      const marked = /@ExpoModule\("(\w+)"\)/.exec(code)?.[1]
      if (marked) return readMarked(code, marked, language)
      const start = code.search(/ModuleDefinition\s*\{/)
      return start < 0 ? [] : readDescribed(code.slice(start), texts, language)
    })
  })
  return Object.fromEntries(modules.flatMap(module => (module.name ? [[module.name, module]] : [])))
}
