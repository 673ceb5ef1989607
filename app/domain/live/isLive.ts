/** A host's device says every little while that its show goes on. */
const SILENCE = 2 * 60_000

/** A show, or a person who may be in one. */
interface Live {
  readonly publicData?: { readonly liveAt?: unknown }
}

export const isCurrentlyLive = (record: Live | undefined, now: number) => {
  const liveAt = Number(record?.publicData?.liveAt ?? 0)
  return liveAt > 0 && now < liveAt + SILENCE
}
