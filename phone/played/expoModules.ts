import type { ExpoModule, ExpoPart } from '../declared/expoModules.ts'
import { refusals } from './refusals.ts'
import type { Device, Natives } from './device.ts'

type Listener = (...details: unknown[]) => void

class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>()
  addListener(event: string, listener: Listener) {
    const heard = this.#listeners.get(event) ?? new Set()
    this.#listeners.set(event, heard.add(listener))
    return { remove: () => void heard.delete(listener) }
  }
  removeListener(event: string, listener: Listener) {
    this.#listeners.get(event)?.delete(listener)
  }
  removeAllListeners(event: string) {
    this.#listeners.delete(event)
  }
  emit(event: string, ...details: unknown[]) {
    for (const listener of this.#listeners.get(event) ?? []) listener.apply(this, details)
  }
  listenerCount(event: string) {
    return this.#listeners.get(event)?.size ?? 0
  }
}
export class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}

/** Expo's kind of modules, with their classes and views. */
export function createExpoModules(
  { fault, engine, outside }: Device,
  declared: Readonly<Record<string, ExpoModule>>,
  natives: Natives,
) {
  /** Functions without a part to play answer null, as on a phone. */
  function functionsOf(name: string, { functions, properties }: ExpoPart, own: Readonly<Record<string, unknown>> = {}) {
    const calls = Object.entries(functions).map(([method, { isAsync, takes }]) => {
      const play = own[method] as ((...args: unknown[]) => unknown) | undefined
      const needed = (takes?.findLastIndex(({ is }) => is !== 'optional') ?? 0) + 1
      function call(this: unknown, ...args: unknown[]) {
        if (takes) refusals(`${name}.${method}`, takes, needed, args).forEach(fault)
        if (play) return play.apply(this, args)
        return isAsync ? Promise.resolve(null) : null
      }
      return [method, call] as const
    })
    return { ...Object.fromEntries(properties.map(property => [property, null])), ...own, ...Object.fromEntries(calls) }
  }

  const played = (name: string) => {
    const own = natives[name]
    return typeof own === 'object' ? own : {}
  }
  const modules = Object.fromEntries(
    Object.entries(declared).map(([name, spec]) => {
      const classes = spec.classes.map(({ name: of = '', ...part }) => {
        const Class = class extends SharedObject {
          readonly madeFrom: readonly unknown[]
          constructor(...madeFrom: readonly unknown[]) {
            super()
            this.madeFrom = madeFrom
          }
        }
        const played = natives[`${name}.${of}`]
        Object.assign(Class.prototype, functionsOf(`${name}.${of}`, part, typeof played === 'object' ? played : {}))
        return [of, Class] as const
      })
      // The first is also the one that is meant where none is named.
      const views = spec.views.flatMap((view, place) => {
        const functions = functionsOf(`${name}.${view.name}`, view, played(`${name}.${view.name}`))
        return [[`${name}_${view.name}`, functions], ...(place ? [] : [[name, functions]])]
      })
      const module = Object.assign(
        new NativeModule(),
        Object.fromEntries(classes),
        functionsOf(name, spec, played(name)),
      )
      return [name, Object.assign(module, { ViewPrototypes: Object.fromEntries(views) })] as const
    }),
  )

  function getViewConfig(moduleName: string, viewName?: string) {
    const views = declared[moduleName]?.views ?? []
    const view = viewName ? views.find(({ name }) => name === viewName) : views[0]
    if (!view) {
      fault(`${moduleName} has no view ${viewName ?? ''}`)
      return null
    }
    const events = view.events.map(event => [
      `top${event.charAt(0).toUpperCase()}${event.slice(1)}`,
      { registrationName: event },
    ])
    return {
      validAttributes: Object.fromEntries(view.props.map(prop => [prop, true])),
      directEventTypes: Object.fromEntries(events),
    }
  }

  engine.globals.expo = {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    modules,
    getViewConfig,
    uuidv4: () => crypto.randomUUID(),
    reloadAppAsync: async () => void outside.push('a new start'),
  }
}
