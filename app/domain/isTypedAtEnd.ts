/** Whether a text was changed at its end. Elsewhere a text that is set in groups anew would lose the cursor to its end. */
export const isTypedAtEnd = (before: string, typed: string) =>
  typed.startsWith(before) || before.startsWith(typed) || typed.at(-1) !== before.at(-1)
