import { type RefObject, useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { Animated, type GestureResponderEvent, type View, type ViewStyle } from 'react-native'
import { letGo } from './grasp'

/** A list loses its place when the browser takes it out of the layout. */
export const detachesCovered = false

/** What slides in may hold a field that has the focus: the browser must not scroll the layer to it. */
export const staysPut = { overflow: 'clip' } as unknown as ViewStyle

/** A sheet is held at its upper end, so that its content can be scrolled. */
const grip = 135
const slack = 10

/** What a phone's stack brings along: a layer is dragged away by hand. */
export const useDrag = (axis: 'x' | 'y', close: () => void) => useMemo(() => dragging(axis, close), [axis, close])

/** Leads back to what has the focus now. Where that is gone by then, one goes on at what took its place. */
function wayBack(layer: HTMLElement) {
  // A field would bring up the keyboard again.
  const left = layer.querySelector<HTMLElement>(':focus-visible:not(input, textarea)')
  if (!left) return
  // The browser keeps it true while things come and go around it.
  const place = document.createRange()
  place.selectNode(left)
  const next = () => {
    const all = [...layer.querySelectorAll<HTMLElement>(':is(button, [tabindex="0"]):not(:disabled, [inert] *)')]
    return all.find(control => place.comparePoint(control, 0) > 0) ?? all.at(-1)
  }
  return () => (left.isConnected ? left : next())?.focus({ preventScroll: true })
}

/** Whoever uses the keyboard goes on where they left off, once what covered the layer is gone. */
export const useKeptFocus = (isOpen: boolean) => {
  const layer = useRef<View>(null)
  const goBack = useRef<() => void>(undefined)
  useLayoutEffect(() => {
    const holder = layer.current as unknown as HTMLElement | null
    if (isOpen) goBack.current?.()
    goBack.current = isOpen || !holder ? undefined : wayBack(holder)
  }, [isOpen])
  return layer
}

/** The title of a page; one that shows something else in its place has that. */
function titleOf(page: HTMLElement) {
  const find = (headings: string) =>
    [...page.querySelectorAll(`${headings}:not([inert] *, [aria-hidden=true] *)`)].find(({ textContent }) =>
      textContent.trim(),
    )
  return find('h1') ?? find('[role=heading]')
}

/** What is written there is read out. Its root is closed: nobody finds the words of the page a second time. */
function addVoice() {
  const place = document.body.appendChild(document.createElement('div'))
  // Below the app, the browser could scroll to it.
  place.style.cssText = 'position: absolute; top: 0; width: 1px; height: 1px; overflow: hidden'
  const voice = place.attachShadow({ mode: 'closed' }).appendChild(document.createElement('div'))
  voice.ariaLive = 'polite'
  return voice
}
let voice: HTMLElement | undefined
const appName = document.title
let naming: ReturnType<typeof setTimeout> | undefined
/** A page that comes sooner does not have the window's name flicker. */
const moment = 300
let stopReading = () => {}

/** Whoever does not see that a page has opened hears its title, once it is there; the browser's window has the same. */
export const useReadOut = (layer: RefObject<View | null>, isOpen: boolean) => {
  useEffect(() => {
    const page = layer.current as unknown as HTMLElement | null
    if (!isOpen || !page) return
    voice ??= addVoice()
    let title: Element | undefined
    let said = ''
    const read = () => {
      // One that a sheet covers meanwhile still is the title.
      const next = title?.isConnected && title.matches('h1') ? title : titleOf(page)
      clearTimeout(naming)
      if (!next) {
        // The title of the page before is over. One that comes back is news, as when another try fails, too.
        voice!.replaceChildren()
        naming = setTimeout(() => (document.title = appName), moment)
        said = ''
        return
      }
      const text = next.textContent.replaceAll(/\s+/g, ' ').trim()
      // Where its own words change, whatever changes them says so.
      if (next !== title && text !== said) voice!.replaceChildren(text)
      if (text !== said) document.title = text
      title = next
      said = text
    }
    const changes = new MutationObserver(read)
    changes.observe(page, { childList: true, characterData: true, subtree: true })
    // Where layers open within each other, the outermost is the last to come here.
    stopReading()
    stopReading = () => changes.disconnect()
    read()
  }, [layer, isOpen])
}

function dragging(axis: 'x' | 'y', close: () => void) {
  const offset = new Animated.Value(0)
  let from = { x: 0, y: 0, at: 0 }
  const way = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const [x, y] = [pageX - from.x, pageY - from.y]
    return axis === 'x' ? { along: x, across: y } : { along: y, across: x }
  }
  const stay = () => Animated.spring(offset, { toValue: 0, bounciness: 0, useNativeDriver: false }).start()

  const handlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      from = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: Date.now() }
      return false
    },
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => {
      const { along, across } = way(event)
      return along > slack && along > 2 * Math.abs(across) && (axis === 'x' || from.y < grip)
    },
    onResponderMove: (event: GestureResponderEvent) => offset.setValue(Math.max(0, way(event).along)),
    onResponderRelease: (event: GestureResponderEvent) => {
      letGo()
      const { along } = way(event)
      const speed = along / (Date.now() - from.at)
      if (along > 150 || speed > 0.5) close()
      else stay()
    },
    onResponderTerminationRequest: () => false,
    onResponderTerminate: stay,
  }
  // Else the browser takes a sideways swipe as its own way back.
  const grasp = { touchAction: axis === 'x' ? 'pan-y' : 'auto' } as ViewStyle
  return { offset, handlers, grasp }
}
