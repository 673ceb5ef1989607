/**
 * What came from outside, as the app keeps it: without the classes of a client, and without null. What is missing is
 * undefined, whoever says so and however, and a list has no gaps.
 */
export function plainData(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(plainData).filter(item => item !== undefined)
  if (typeof value !== 'object' || value === null) return value ?? undefined
  if (value instanceof Date) return value
  const { _sdkType, ...fields } = value as { _sdkType?: string }
  return Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, plainData(field)]))
}
