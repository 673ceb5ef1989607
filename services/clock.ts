/** A step that the services take by themselves once its time has come. Taking it must end its being due. */
export interface Step {
  readonly at: number
  /** Gets the time up to which steps are being taken. */
  readonly take: (until: number) => void
}

/** The time of the services: it runs like any clock, and tests can move it. */
export const createClock = (waiting: () => readonly Step[]) => {
  let shift = 0
  let stoppedAt: number | undefined
  const now = () => stoppedAt ?? Date.now() + shift

  /** Takes every step that is due until then, in order, each at its own time. */
  const catchUp = (until = now()) => {
    for (let taken = 0; ; taken++) {
      const next = waiting()
        .filter(step => step.at <= until)
        .toSorted((a, b) => a.at - b.at)[0]
      if (!next) return
      if (taken > 10_000) throw new Error('A step stays due after it was taken.')
      stoppedAt = next.at
      try {
        next.take(until)
      } finally {
        stoppedAt = undefined
      }
    }
  }

  return {
    now,
    iso: (offset = 0) => new Date(now() + offset).toISOString(),
    catchUp,
    moveTo(time: number) {
      catchUp(time)
      shift = time - Date.now()
    },
    reset() {
      shift = 0
    },
  }
}

export type Clock = ReturnType<typeof createClock>
