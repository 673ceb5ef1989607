const units: Record<string, number> = { s: 1000, m: 60_000, h: 3_600_000, d: 86_400_000 }

/** Fields that hold milliseconds; every other time is a text. */
const isNumeric = (key: string) => /Timestamp$|^liveAt(With)?$/.test(key)

/** Values may say `-4d` or `+2m` where a time belongs. */
export const withTimes = (value: unknown, now: number, key = ''): unknown => {
  if (Array.isArray(value)) return value.map(inner => withTimes(inner, now, key))
  if (typeof value === 'object' && value !== null)
    return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, withTimes(inner, now, name)]))
  const [, amount, unit] = (typeof value === 'string' && /^([+-]\d+(?:\.\d+)?)([smhd])$/.exec(value)) || []
  if (amount === undefined) return value
  const time = now + Number(amount) * units[unit!]!
  return isNumeric(key) ? time : new Date(time).toISOString()
}
