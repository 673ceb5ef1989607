/** How ours compares with a reference that is measured in the same run, on the same machine. */
export interface Figure {
  readonly name: string
  readonly unit: string
  /** How many times the reference ours may be. */
  readonly limit: number
  /** It comes out the same every time, so that once is enough. */
  readonly isSteady?: true
  /** One measurement. Whoever measures also makes sure that what was measured is really there. */
  readonly ours: () => number | Promise<number>
  readonly reference: () => number | Promise<number>
}

const rounds = 9

const median = (values: readonly number[]) => {
  const sorted = values.toSorted((a, b) => a - b)
  const middle = sorted.length >> 1
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2
}

/** Takes both in turns, so that whatever else the machine does hits both; the first round only warms up. */
export async function measure({ ours, reference, isSteady }: Figure) {
  if (isSteady) return { ours: await ours(), reference: await reference() }
  const taken = { ours: [] as number[], reference: [] as number[] }
  for (let round = 0; round <= rounds; round++) {
    const values = round % 2 ? { ours: await ours(), reference: await reference() } : await backwards(ours, reference)
    if (round === 0) continue
    taken.ours.push(values.ours)
    taken.reference.push(values.reference)
  }
  return { ours: median(taken.ours), reference: median(taken.reference) }
}

async function backwards(ours: Figure['ours'], reference: Figure['reference']) {
  const first = await reference()
  return { ours: await ours(), reference: first }
}
