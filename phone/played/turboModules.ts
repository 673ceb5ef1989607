import type { NativeModule } from '../declared/specs.ts'
import { least } from '../declared/shape.ts'
import { refusals } from './refusals.ts'
import type { Device, Natives } from './device.ts'

type Listener = (payload: unknown) => void

/** React Native's own kind of modules, made when the script first asks for them. */
export function createTurboModules(
  { fault, engine }: Device,
  declared: Readonly<Record<string, NativeModule>>,
  natives: Natives,
) {
  const made = new Map<string, object | null>()
  const listeners = new Map<string, Set<Listener>>()

  function make(name: string): object | null {
    const own = natives[name]
    if (typeof own === 'string') throw new engine.globals.Error(own)
    const spec = declared[name]
    // Some older packages declare nothing: what they offer is what is played.
    if (!spec) return own ?? null
    const methods = Object.entries(spec.methods).map(([method, { takes, gives }]) => {
      if (own && method in own && !own[method]) return []
      const play = own?.[method] as ((...args: unknown[]) => unknown) | undefined
      const call = (...args: unknown[]) => {
        refusals(`${name}.${method}`, takes, takes.length, args).forEach(fault)
        return play ? play(...args) : least(gives)
      }
      return [[method, call] as const]
    })
    const events = spec.events.map(event => {
      const heard = new Set<Listener>()
      listeners.set(`${name}.${event}`, heard)
      const listen = (listener: Listener) => {
        heard.add(listener)
        return { remove: () => heard.delete(listener) }
      }
      return [event, listen] as const
    })
    return Object.fromEntries([...methods.flat(), ...events])
  }
  return {
    get(name: string) {
      if (!made.has(name)) made.set(name, make(name))
      return made.get(name) ?? null
    },
    /** Something happened that a module tells its listeners. */
    tell(name: string, event: string, payload: unknown) {
      for (const listener of listeners.get(`${name}.${event}`) ?? []) listener(payload)
    },
  }
}
