/** A list that was read, with what was added and taken out on this device while the answer was on its way. */
export const withChanges = (read: readonly string[], before: readonly string[], now: readonly string[]) => [
  ...now.filter(id => !before.includes(id) && !read.includes(id)),
  ...read.filter(id => now.includes(id) || !before.includes(id)),
]
