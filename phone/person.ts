import { setTimeout as wait } from 'node:timers/promises'
import type { Phone } from './played/phone.ts'
import type { View } from './played/views.ts'

type Name = string | RegExp

const plain = (text: unknown) =>
  String(text ?? '')
    .replaceAll(/\s+/g, ' ')
    .trim()
const is = (text: unknown, name: Name) => (typeof name === 'string' ? plain(text) === name : name.test(plain(text)))
const labelOf = ({ props }: View) => props['aria-label'] ?? props.accessibilityLabel
const isField = ({ family }: View) => family.viewName.includes('TextInput')
const isText = ({ family }: View) => /^(RCT)?(Paragraph|Text)$/.test(family.viewName)

/** Somebody in front of the phone: reads what is drawn, presses and types. */
export function createPerson(phone: Phone) {
  const { device, views } = phone
  /** What was drawn last lies on top. */
  const find = (test: (view: View) => unknown, among = views.shown()) => [...among].findLast(test)
  async function until<Found>(what: string, look: () => Found): Promise<NonNullable<Found>> {
    const end = Date.now() + 30_000
    for (;;) {
      const found = look()
      if (found) return found
      if (Date.now() > end) throw new Error(`Never came: ${what}. There is: ${read()}`)
      await wait(15)
    }
  }
  const read = () => plain([...views.shown()].filter(isText).map(views.textOf).join(' | '))

  return {
    phone,
    read,
    /** Presses a notification, which leads to every screen. */
    opens(screenNavigation: string, params: object = {}) {
      const navigationParams = JSON.stringify(params)
      phone.push('click', { additionalData: { screenNavigation, navigationParams } })
    },
    /** What only a native view can tell: that the system's own button was pressed, that a film was closed. */
    async happens(viewName: string, event: string, details?: object) {
      const view = await until(viewName, () => find(({ family }) => family.viewName.includes(viewName)))
      views.fire(view, event, details)
      await wait(30)
    },
    /** Leaves a sheet as users of an iPhone's screen reader do. */
    async escapes(name: string) {
      views.fire(await until(name, () => find(view => labelOf(view) === name)), 'topAccessibilityEscape')
      await wait(30)
    },
    /** Looks on until nothing changes any more. */
    async waits() {
      for (let before; before !== read(); await wait(80)) before = read()
    },
    sees: (text: string) =>
      until(text, () =>
        device.dialog
          ? device.dialog.text.includes(text)
          : find(
              view => plain(labelOf(view)).includes(text) || (isText(view) && plain(views.textOf(view)).includes(text)),
            ),
      ),
    async press(name: Name) {
      const press = await until(String(name), () => {
        if (device.dialog) return device.dialog.buttons.find(({ text }) => is(text, name))?.press
        const view =
          find(view => labelOf(view) && is(labelOf(view), name) && !isField(view), views.reachable()) ??
          find(view => isText(view) && is(views.textOf(view), name), views.reachable())
        return view && (() => views.press(view))
      })
      press()
      // The app draws before one can press again.
      await wait(30)
    },
    async type(name: string, text: string) {
      const field = await until(name, () =>
        find(view => isField(view) && [labelOf(view), view.props.placeholder].some(label => is(label, name))),
      )
      views.fire(field, 'topFocus')
      views.fire(field, 'topChange', { text, eventCount: 1 })
      views.fire(field, 'topEndEditing', { text })
      views.fire(field, 'topBlur')
      await wait(30)
    },
  }
}
