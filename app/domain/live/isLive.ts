/** A host's device says every little while that its show goes on. */
const SILENCE = 2 * 60_000

/** A show, or a person who may be in one. */
interface Live {
  readonly publicData?: { readonly liveAt?: unknown; readonly isFinished?: unknown }
}

export const isCurrentlyLive = (record: Live | undefined, now: number) => {
  const { liveAt, isFinished } = record?.publicData ?? {}
  const last = Number(liveAt ?? 0)
  return isFinished !== true && last > 0 && now < last + SILENCE
}
