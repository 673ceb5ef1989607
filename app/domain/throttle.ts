/** Runs `work` at once, then at most once in so many milliseconds; the last call is never left out. */
export function throttle(ms: number, work: () => void) {
  let isResting = false
  let isDue = false
  return function run() {
    isDue = isResting
    if (isResting) return
    isResting = true
    setTimeout(() => {
      isResting = false
      if (isDue) run()
    }, ms)
    work()
  }
}
