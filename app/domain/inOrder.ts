/**
 * Answers may come in another order than they were asked for. Called with a name when one asks, it gives a function
 * for when the answer is there: false if a later one under that name has come before it.
 */
export function createOrder() {
  let asked = 0
  const newest: Record<string, number> = {}
  return (name: string) => {
    asked += 1
    const turn = asked
    return () => {
      if (turn < (newest[name] ?? 0)) return false
      newest[name] = turn
      return true
    }
  }
}
