import { createListenerMiddleware, TaskAbortError, type UnknownAction } from '@reduxjs/toolkit'
import type { QueryConfig, QueryResult } from '../api/query.ts'
import type { ActionOf, Made, Matcher } from './actions.ts'
import { runQuery } from './query.ts'
import type { RootState } from './root.ts'
import { deleteToken } from './session.ts'

/** What a task may do. Whatever it waits for, it waits through this, so that a cancelled one stops there. */
export interface Task {
  put(action: UnknownAction | Made<string, object>): void
  state(): RootState
  /** Waits for anything; a cancelled task never comes back from it. */
  wait<T>(work: Promise<T> | T): Promise<T>
  run<T>(query: QueryConfig<T>): Promise<QueryResult<T>>
  /** Waits for the next of these actions. */
  take<C extends Matcher[]>(...creators: C): Promise<ActionOf<C[number]>>
  /** Waits until the selector yields something. */
  waitForState<T>(select: (state: RootState) => T | null | undefined | false): Promise<T>
  /** Side work: the task does not wait for it, and its failure changes nothing. */
  spawn(work: () => Promise<unknown> | void): void
}

type Work<C> = (task: Task, action: ActionOf<C>) => Promise<unknown> | void
/** What is put when the work throws, so that no spinner stays. */
type Failed<C> = (error: unknown, action: ActionOf<C>) => Made<string, object>
type Route = <C extends Matcher>(on: C | readonly C[], work: Work<C>, failed?: Failed<C>) => void

/** `about` tells requests apart that concern different things. */
type RouteAbout = <C extends Matcher>(
  on: C | readonly C[],
  work: Work<C>,
  failed?: Failed<C>,
  about?: (action: ActionOf<C>) => string,
) => void

interface Policies {
  /** A new request cancels the run before it, or only the one about the same. */
  latest: RouteAbout
  /** Every request runs, side by side. */
  every: Route
  /** While one runs, further requests are dropped, or only those about the same: whatever moves money. */
  once: RouteAbout
  /**
   * Like `latest`, but the next run begins only when the one before has cleaned up: what it has in use, such as a camera
   * or a channel, is free by then. Its `finally` waits without the task, which is cancelled.
   */
  handOver: RouteAbout
  /** Every request runs, one after another, or only those about the same: writes that build on each other. */
  inTurn: RouteAbout
  /** The first of a window at once, the last of it when the window ends. */
  throttled(ms: number): Route
}
/** A log-out ends every task, so that nothing of one person reaches the next. */
export interface Routes extends Policies {
  /** For work that is nobody's in particular: a log-out leaves it alone. */
  readonly lasting: Policies
}
export type Watcher<Services> = (routes: Routes, services: Services) => void

interface Listening {
  readonly signal: AbortSignal
  dispatch(action: unknown): unknown
  getState(): unknown
  pause<T>(work: Promise<T>): Promise<T>
  take(predicate: (action: UnknownAction) => boolean): Promise<[UnknownAction, unknown, unknown]>
  cancel(): void
  cancelActiveListeners(): void
}
type Effect = (action: never, api: Listening) => Promise<unknown>

export function createRunner(report: (error: unknown) => void) {
  const listener = createListenerMiddleware({ onError: report })

  const taskOf = (api: Listening): Task => {
    const state = () => api.getState() as RootState
    return {
      state,
      put: action => {
        if (!api.signal.aborted) api.dispatch(action)
      },
      wait: work => api.pause(Promise.resolve(work)),
      run: query => api.pause(api.dispatch(runQuery(query)) as Promise<never>),
      take: async (...creators) => (await api.take(a => creators.some(c => c.match(a))))[0] as never,
      waitForState: async select => {
        for (;;) {
          const value = select(state())
          if (value) return value as never
          await api.take(() => true)
        }
      },
      // What it asks for is carried out, though the task may have ended before.
      spawn: work => void (async () => work())().catch(error => error instanceof TaskAbortError || report(error)),
    }
  }

  const attempt = async (work: Work<Matcher>, failed: Failed<Matcher> | undefined, action: never, api: Listening) => {
    // It may have been cancelled while it waited for its turn.
    if (api.signal.aborted) return
    try {
      await work(taskOf(api), action)
    } catch (error) {
      if (error instanceof TaskAbortError || api.signal.aborted) return
      report(error)
      if (failed) api.dispatch(failed(error, action))
    }
  }

  const policies = (isLasting: boolean): Policies => {
    const listen = (on: Matcher | readonly Matcher[], effect: Effect) => {
      const matchers = [on].flat() as Matcher[]
      const isRequest = (action: UnknownAction) => matchers.some(matcher => matcher.match(action))
      listener.startListening({
        predicate: action => isRequest(action) || (!isLasting && deleteToken.match(action)),
        effect: async (action, api) => {
          if (isRequest(action)) await effect(action as never, api as never)
          else api.cancelActiveListeners()
        },
      })
    }

    return {
      latest: (on, work, failed, about = () => '') => {
        const runs = new Map<string, Listening>()
        listen(on, (action, api) => {
          const subject = about(action)
          runs.get(subject)?.cancel()
          runs.set(subject, api)
          return attempt(work as never, failed as never, action, api)
        })
      },
      handOver: (on, work, failed, about = () => '') => {
        const runs = new Map<string, { readonly api: Listening; readonly end: Promise<unknown> }>()
        listen(on, (action, api) => {
          const subject = about(action)
          const before = runs.get(subject)
          before?.api.cancel()
          const go = () => attempt(work as never, failed as never, action, api)
          const end = before?.end.then(go) ?? go()
          runs.set(subject, { api, end })
          return end
        })
      },
      every: (on, work, failed) => listen(on, (action, api) => attempt(work as never, failed as never, action, api)),
      once: (on, work, failed, about = () => '') => {
        const busy = new Set<string>()
        listen(on, async (action, api) => {
          const subject = about(action)
          if (busy.has(subject)) return
          busy.add(subject)
          try {
            await attempt(work as never, failed as never, action, api)
          } finally {
            busy.delete(subject)
          }
        })
      },
      inTurn: (on, work, failed, about = () => '') => {
        const last = new Map<string, Promise<unknown>>()
        listen(on, (action, api) => {
          const subject = about(action)
          const go = () => attempt(work as never, failed as never, action, api)
          const turn = last.get(subject)?.then(go, go) ?? go()
          last.set(subject, turn)
          return turn
        })
      },
      throttled: ms => (on, work, failed) => {
        let open = true
        let held: ((run: boolean) => void) | undefined
        listen(on, async (action, api) => {
          if (!open) {
            held?.(false)
            const run = new Promise<boolean>(resolve => {
              held = resolve
            })
            if (!(await api.pause(run))) return
          }
          open = false
          held = undefined
          setTimeout(() => {
            open = true
            held?.(true)
          }, ms)
          await attempt(work as never, failed as never, action, api)
        })
      },
    }
  }
  const routes: Routes = { ...policies(false), lasting: policies(true) }
  return { middleware: listener.middleware, routes }
}
