import type { FaultOrder } from './control/faults.ts'
import type { LoggedRequest } from './control/requests.ts'
import type { Kind, Kinds } from './records.ts'
import { createControl } from './testing.ts'

/** The local services' control for tests. */
export function controlOf(url: string) {
  const call = createControl(url)
  return {
    reset: (seed: 'full' | 'people' = 'full') => call('POST', 'reset', { seed }),
    names: (): Promise<Record<'users' | 'listings', Record<string, string>>> => call('GET', 'names'),
    put: (kind: string, values: object, id?: string) => call('POST', 'put', { kind, id, values }),
    data: <K extends Kind>(kind: K): Promise<Kinds[K][]> => call('GET', `data/${kind}`),
    fail: (fault: FaultOrder & { path: string }) => call('POST', 'fail', fault),
    /** Takes all faults back. */
    mend: () => call('DELETE', 'fail'),
    /** Requests that are `held` go on: what shows meanwhile is there for as long as a test looks. */
    release: () => call('POST', 'release'),
    /** Moves the services' time on by milliseconds; the page has a clock of its own. */
    advance: (advance: number) => call('POST', 'clock', { advance }),
    /** `*` in the path stands for any run of characters. */
    requests: (path: string): Promise<LoggedRequest[]> => call('GET', `requests?path=${encodeURIComponent(path)}`),
  }
}
