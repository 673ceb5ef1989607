const steps: Record<string, number> = {
  ArrowRight: 0.01,
  ArrowUp: 0.01,
  ArrowLeft: -0.01,
  ArrowDown: -0.01,
  PageUp: 0.1,
  PageDown: -0.1,
  Home: -1,
  End: 1,
}

/** What moves a thumb along its track without a finger on it: here, the keyboard. `by` is a part of the track. */
export const sliderKeys = (move: (by: number) => void) => ({
  role: 'slider' as const,
  tabIndex: 0 as const,
  onKeyDown: (event: KeyboardEvent) => {
    const by = steps[event.key]
    if (by === undefined) return
    event.preventDefault()
    move(by)
  },
})
