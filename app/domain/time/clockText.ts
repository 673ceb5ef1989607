export const twoDigits = (count: number) => String(count).padStart(2, '0')

/** So many seconds as a clock shows them: "04:05", with hours only where there are any. */
export function clockText(seconds: number) {
  const left = Math.max(0, Math.floor(seconds)) || 0
  const hours = Math.floor(left / 3600)
  const parts = [Math.floor(left / 60) % 60, left % 60]
  return (hours > 0 ? [hours, ...parts] : parts).map(twoDigits).join(':')
}
