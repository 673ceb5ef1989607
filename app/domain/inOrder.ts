/**
 * Answers may come in another order than they were asked for. Called with a name when one asks, it gives a function
 * for when the answer is there: false if a later one under that name has come before it. An answer that says a little
 * of many asks for each of them by its name, and takes the place of no other answer.
 */
export function createOrder() {
  let asked = 0
  const newest: Record<string, number> = {}
  return (name = '') => {
    asked += 1
    const turn = asked
    return (oneOfMany?: string) => {
      const isNews = turn >= (newest[oneOfMany ?? name] ?? 0)
      if (isNews && oneOfMany === undefined) newest[name] = turn
      return isNews
    }
  }
}
