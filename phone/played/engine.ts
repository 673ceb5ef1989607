import vm from 'node:vm'

/** What the script finds beside the language itself, and what the natives make for it. */
export interface Engine {
  readonly globals: Record<string, unknown> & {
    readonly Uint8Array: Uint8ArrayConstructor
    readonly Error: ErrorConstructor
  }
  readonly run: (script: vm.Script) => void
  /** Like a timer of the script: what it throws is a fault. */
  readonly later: (work: () => void, ms?: number) => number
  readonly forget: (timer: number) => void
  /** What the script waits for, unless it is stopped by then. */
  readonly awaited: <Value>(value: Promise<Value>) => Promise<Value>
  /** Nothing of the script runs from now on. */
  readonly stop: () => void
  /** Runs by then. */
  readonly atEnd: (work: () => void) => void
}

/** Node's engine knows more than the phones'. */
const unknownToPhones = new vm.Script(`
  delete Array.prototype.toSorted
  delete Object.getPrototypeOf(Uint8Array.prototype).toSorted
  delete Array.fromAsync
  delete Promise.try
  delete RegExp.escape
  for (const name of ['Atomics', 'SharedArrayBuffer', 'WebAssembly', 'Float16Array']) delete globalThis[name]
  for (const name of Object.getOwnPropertyNames(Intl))
    if (!/^(Collator|DateTimeFormat|NumberFormat|getCanonicalLocales)$/.test(name)) delete Intl[name]
`)

/** A realm of its own for the app's script: nothing of Node or a browser is there. */
export function createEngine(fault: (text: string) => void): Engine {
  const context = vm.createContext(vm.constants.DONT_CONTEXTIFY)
  const globals = context as Engine['globals']
  const timers = new Map<number, NodeJS.Timeout>()
  const ends: (() => void)[] = []
  let isOver = false

  const guarded = (work: () => void) => {
    try {
      if (!isOver) work()
    } catch (error) {
      fault(`uncaught: ${(error as Error).stack ?? error}`)
    }
  }
  const repeat = (work: () => void, ms: number, again: boolean) => {
    const timer = (again ? setInterval : setTimeout)(() => guarded(work), ms)
    timers.set(Number(timer), timer)
    return Number(timer)
  }
  const later: Engine['later'] = (work, ms = 0) => repeat(work, ms, false)
  const forget = (timer: number) => {
    clearTimeout(timers.get(timer))
    timers.delete(timer)
  }

  unknownToPhones.runInContext(context)
  Object.assign(globals, {
    global: globals,
    self: globals,
    window: globals,
    atob,
    btoa,
    TextEncoder,
    TextDecoder,
    setTimeout: (work: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) => later(() => work(...args), ms),
    setInterval: (work: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) =>
      repeat(() => work(...args), ms, true),
    clearTimeout: forget,
    clearInterval: forget,
    requestAnimationFrame: (work: (now: number) => void) => later(() => work(performance.now()), 16),
    cancelAnimationFrame: forget,
  })
  return {
    globals,
    run: script => void script.runInContext(context),
    later,
    forget,
    awaited: value => {
      const end = () => (isOver ? new Promise<never>(() => {}) : value)
      return value.then(end, end)
    },
    stop: () => {
      isOver = true
      for (const timer of timers.values()) clearTimeout(timer)
      for (const end of ends) end()
    },
    atEnd: work => void ends.push(work),
  }
}
