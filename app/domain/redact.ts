const removed = '[removed]'

const secretName =
  /token|passw|secret|authori[sz]ation|cookie|credential|card_?number|^card$|cvc|cvv|iban|account_?number|routing_?number/i

const secretTexts: readonly (readonly [pattern: RegExp, instead: string])[] = [
  [/\b(Bearer|Basic)\s+[\w.~+/=-]+/gi, `$1 ${removed}`],
  [/\beyJ[\w-]+\.[\w-]+\.[\w-]*/g, removed],
  [/\b(\w+_secret)_\w+/g, `$1_${removed}`],
  // name=value of addresses and forms, "name": "value" of JSON.
  [/(\b\w*(?:token|passw(?:or)?d|secret|cvc|cvv)\\?["']?\s*[=:]\s*\\?["']?)[^\s"'&,;}\\]+/gi, `$1${removed}`],
]

const digits = /\b\d(?:[ -]?\d){13,18}\b/g

/** The check digit that every card number ends with. */
const isCardNumber = (text: string) => {
  const sum = [...text.replace(/\D/g, '')]
    .toReversed()
    .map((digit, place) => Number(digit) * (place % 2 ? 2 : 1))
    .reduce((total, value) => total + (value > 9 ? value - 9 : value), 0)
  return sum % 10 === 0
}

const redactText = (text: string) =>
  secretTexts
    .reduce((now, [pattern, instead]) => now.replace(pattern, instead), text)
    .replace(digits, found => (isCardNumber(found) ? removed : found))

/**
 * Takes session tokens, passwords and card data out of what goes to a log or a crash report.
 * A value that holds none comes back as the same object.
 */
export function redact<T>(value: T): T {
  const seen = new Map<object, unknown>()

  const clean = (now: unknown): unknown => {
    if (typeof now === 'string') return redactText(now)
    if (typeof now !== 'object' || now === null) return now
    if (seen.has(now)) return seen.get(now)
    seen.set(now, now)
    const names = now instanceof Error ? ['message', 'stack', ...Object.keys(now)] : Object.keys(now)
    const fields = names.map(name => [name, (now as Record<string, unknown>)[name]] as const)
    const cleaned = fields.map(
      ([name, field]) => [name, secretName.test(name) && field ? removed : clean(field)] as const,
    )
    if (cleaned.every(([, field], index) => field === fields[index]?.[1])) return now
    const result = Array.isArray(now)
      ? cleaned.map(([, field]) => field)
      : Object.assign(now instanceof Error ? new Error() : {}, Object.fromEntries(cleaned))
    seen.set(now, result)
    return result
  }

  return clean(value) as T
}
