import { fits, type Shape } from '../declared/shape.ts'
import type { Device, Natives } from './device.ts'

/** What stays the same while a view is drawn anew. */
interface Family {
  readonly tag: number
  readonly viewName: string
  /** By this the script knows the view. */
  readonly instanceHandle: unknown
  now?: View
  parent?: Family
}
export interface View {
  readonly family: Family
  readonly props: Readonly<Record<string, unknown>>
  readonly children: View[]
}
type Rect = readonly [x: number, y: number, width: number, height: number]
type Props = View['props']

/** React Native's own views, which no package declares. */
const core =
  /^(RCT)?(View|Text|Paragraph|RawText|VirtualText|Image|ImageView|ScrollView|ScrollContentView|TextInlineImage|ModalHostView|Switch|ActivityIndicatorView|SafeAreaView|RefreshControl|(Single|Multi)lineTextInputView)$|^Android(TextInput|HorizontalScrollView)$|^ViewManagerAdapter_/

/** Every view has this place: enough for lists to draw rows, and for a press to hit. */
const place: Rect = [0, 0, 390, 60]

/** The tree of views that the app draws. */
export function createViews(
  { engine, fault, presented }: Device,
  declared: Readonly<Record<string, Readonly<Record<string, Shape>>>>,
) {
  let drawn: readonly View[] = []
  /** The sheets that the app has a window of its own for, and wants to be seen. */
  let open = new Set<Family>()
  let root: unknown = null
  /** To what the app has led a screen reader. */
  let read: Family | undefined
  const commands = new Map<string, (command: string) => void>()
  let send = (_handle: unknown, _event: string, _details: object) => {}

  const specOf = (viewName: string) => declared[viewName] ?? declared[viewName.replace(/^RCT/, '')]
  const knows = (viewName: string) => core.test(viewName) || specOf(viewName) !== undefined

  function make(family: Family, props: Props, children: View[]): View {
    for (const [name, shape] of Object.entries(specOf(family.viewName) ?? {}))
      if (props[name] !== undefined && props[name] !== null && !fits(shape, props[name]))
        fault(`${family.viewName}: ${name} is ${JSON.stringify(props[name])}`)
    return { family, props, children }
  }
  const textOf = ({ family, props, children }: View): string =>
    family.viewName.endsWith('RawText') ? String(props.text ?? '') : children.map(textOf).join('')
  function* walk(views = drawn, enters: (view: View) => boolean = () => true): Generator<View> {
    for (const view of views.filter(enters)) {
      yield view
      yield* walk(view.children, enters)
    }
  }
  const isSheet = ({ viewName }: Family) => viewName.endsWith('ModalHostView')
  /** A phone takes covered screens out, and may have lost a sheet. */
  const shows = ({ family, props }: View) =>
    props.activityState !== 0 && props.display !== 'none' && (!isSheet(family) || presented.has(family))

  const measures = {
    measure: (_: View, done: (...rect: number[]) => void) => done(...place, 0, 0),
    measureInWindow: (_: View, done: (...rect: Rect) => void) => done(...place),
    measureLayout: (_: View, _other: View, _fail: () => void, done: (...rect: Rect) => void) => done(...place),
    getBoundingClientRect: () => place,
    setNativeProps() {},
    compareDocumentPosition: () => 0,
  }
  engine.globals.nativeFabricUIManager = {
    ...measures,
    createNode: (tag: number, viewName: string, _root: number, props: Props, instanceHandle: unknown) => {
      if (!knows(viewName)) fault(`There is no view ${viewName}`)
      return make({ tag, viewName, instanceHandle }, props ?? {}, [])
    },
    cloneNode: ({ family, props, children }: View) => make(family, props, [...children]),
    cloneNodeWithNewChildren: ({ family, props }: View) => make(family, props, []),
    cloneNodeWithNewProps: ({ family, props, children }: View, next: Props) =>
      make(family, { ...props, ...next }, [...children]),
    cloneNodeWithNewChildrenAndProps: ({ family, props }: View, next: Props) => make(family, { ...props, ...next }, []),
    createChildSet: () => [],
    appendChild: (parent: View, child: View) => {
      parent.children.push(child)
      return parent
    },
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot(_: number, views: View[]) {
      drawn = views
      /** Each with the one that it stands in. */
      const sheets = new Map<Family, Family | undefined>()
      const settle = (view: View, parent?: Family, around?: Family) => {
        const { family, props, children } = view
        Object.assign(family, { now: view, parent })
        const isOpen = isSheet(family) && Boolean(props.visible)
        if (isOpen) sheets.set(family, around)
        for (const child of children) settle(child, family, isOpen ? family : around)
      }
      for (const view of views) settle(view)

      const last = open
      open = new Set(sheets.keys())
      for (const sheet of last.difference(open)) presented.dismiss(sheet, () => tell(sheet, 'topDismiss'))
      for (const [sheet, around] of sheets)
        if (!last.has(sheet)) presented.present(sheet, around, () => tell(sheet, 'topShow'))
    },
    registerEventHandler: (handler: typeof send) => {
      send = handler
    },
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent: ({ family }: View) => {
      read = family
    },
    dispatchCommand: ({ family }: View, command: string) => commands.get(family.viewName)?.(command),
    setIsJSResponder() {},
    findNodeAtPoint() {},
    findShadowNodeByTag_DEPRECATED: (tag: number) => walk().find(({ family }) => family.tag === tag),
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32,
  }
  engine.globals.__nativeComponentRegistry__hasComponent = knows

  const fire = ({ family }: View, event: string, details: object = {}) =>
    send(family.instanceHandle, event, { target: family.tag, ...details })
  /** A view that is gone hears nothing. */
  const tell = (family: Family, event: string) => {
    const view = walk().find(view => view.family === family)
    if (view) fire(view, event)
  }
  const sheet = () => walk().find(({ family }) => family === presented.top())
  const natives: Natives = {
    NativeDOMCxx: {
      ...measures,
      getChildNodes: ({ family }: Partial<View>) =>
        (family ? (family.now?.children ?? []) : drawn).map(child => child.family.instanceHandle),
      getParentNode: ({ family }: Partial<View>) => family && (family.parent ? family.parent.instanceHandle : root),
      isConnected: () => true,
      getInnerSize: () => place.slice(2),
      getScrollSize: () => place.slice(2),
      getScrollPosition: () => [0, 0],
      getBorderWidth: () => [0, 0, 0, 0],
      getOffset: () => [null, 0, 0],
      getTagName: ({ family }: Partial<View>) => `RN:${family?.viewName ?? 'root'}`,
      getTextContent: textOf,
      linkRootNode: (_: number, handle: unknown) => {
        root = handle
        return {}
      },
    },
  }
  return {
    natives,
    shown: () => walk(drawn, shows),
    /** What a finger can reach: the topmost sheet alone, where one lies over the app. */
    reachable: () => {
      const views = presented.top() ? (sheet()?.children ?? []) : drawn
      return walk(views, view => shows(view) && !isSheet(view.family) && view.props.pointerEvents !== 'none')
    },
    /** The topmost one, if any lies over the app. */
    sheet,
    read: () => read?.now,
    textOf,
    fire,
    onCommand: (viewName: string, work: (command: string) => void) => void commands.set(viewName, work),
    press(view: View) {
      const touch = { target: view.family.tag, identifier: 0, pageX: 5, pageY: 5, locationX: 5, locationY: 5, force: 1 }
      const at = (timestamp: number, touches: object[]) => ({ ...touch, timestamp, touches, changedTouches: [touch] })
      fire(view, 'topTouchStart', at(performance.now(), [touch]))
      fire(view, 'topTouchEnd', at(performance.now() + 60, []))
    },
  }
}
export type Views = ReturnType<typeof createViews>
