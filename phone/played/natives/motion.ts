import type { Device, Natives } from '../device.ts'

interface Animation {
  readonly toValue?: number
  /** -1 for one without end. */
  readonly iterations?: number
}
type End = (result: { finished: boolean; value: number }) => void

/** The engine beside the script's, of which no package declares the functions. Here it runs nothing. */
const otherEngine = new Proxy(
  {},
  {
    get: (_, name) => (value: unknown) =>
      String(name).startsWith('create') ? { __serializableRef: true, value } : undefined,
  },
)

/** What the phone moves by itself is at its end at once. */
export function motion({ engine }: Device): Natives {
  const running = new Map<number, (finished: boolean) => void>()
  const values = new Map<number, number>()
  const animated = {
    // The same calls, one by one.
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode(id: number, node: number, { toValue = 0, iterations }: Animation, done: End) {
      if (iterations === -1) return
      const timer = engine.later(() => running.get(id)?.(true), 16)
      running.set(id, finished => {
        running.delete(id)
        engine.forget(timer)
        if (finished) values.set(node, toValue)
        done({ finished, value: values.get(node) ?? 0 })
      })
    },
    stopAnimation: (id: number) => running.get(id)?.(false),
    setAnimatedNodeValue: (node: number, value: number) => void values.set(node, value),
    getValue: (node: number, done: (value: number) => void) => done(values.get(node) ?? 0),
  }
  return {
    NativeAnimatedModule: animated,
    // An iPhone's.
    NativeAnimatedTurboModule: animated,
    WorkletsModule: {
      installTurboModule() {
        engine.globals.__workletsModuleProxy = otherEngine
        return true
      },
      start: () => true,
    },
    ReanimatedModule: {
      installTurboModule() {
        engine.globals.__reanimatedModuleProxy = otherEngine
        return true
      },
    },
  }
}
