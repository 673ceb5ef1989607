const removed = '[removed]'

const secretName =
  /token|passw|secret|authori[sz]ation|cookie|credential|card_?number|^card$|cvc|cvv|iban|account_?number|routing_?number|^ssn/i

const secretTexts: readonly (readonly [pattern: RegExp, instead: string])[] = [
  [/\b(Bearer)\s+[\w.~+/=-]+/gi, `$1 ${removed}`],
  [/\beyJ[\w-]+\.[\w-]+\.[\w-]*/g, removed],
  [/\b(\w+_secret)_\w+/g, `$1_${removed}`],
  // Requests to the maps provider tell where somebody lives, and carry its key. An apostrophe stands there as it is.
  [/(\b(?:key|address|input|place_id)=)[^\s"&]+/gi, `$1${removed}`],
  // name=value and group[name]=value of addresses and forms, "name": "value" of JSON.
  [
    /(\b\w*(?:token|passw(?:or)?d|secret|cvc|cvv)(?:\]|%5D)?\\?["']?\s*[=:]\s*\\?["']?)[^\s"'&,;}\\]+/gi,
    `$1${removed}`,
  ],
]

const digits = /\b\d(?:[ -]?\d){13,18}\b/g

/** The check digit that every card number ends with. */
const isCardNumber = (text: string) => {
  const sum = [...text.replace(/\D/g, '')]
    .reverse()
    .map((digit, place) => Number(digit) * (place % 2 ? 2 : 1))
    .reduce((total, value) => total + (value > 9 ? value - 9 : value), 0)
  return sum % 10 === 0
}

const redactText = (text: string) =>
  secretTexts
    .reduce((now, [pattern, instead]) => now.replace(pattern, instead), text)
    .replace(digits, found => (isCardNumber(found) ? removed : found))

const fieldsOf = (holder: object) =>
  (holder instanceof Error ? ['name', 'message', 'stack', 'cause', ...Object.keys(holder)] : Object.keys(holder)).map(
    name => [name, (holder as Record<string, unknown>)[name]] as const,
  )

function holdsSecret(value: unknown, seen: Set<unknown>): boolean {
  if (typeof value === 'string') return redactText(value) !== value
  if (typeof value !== 'object' || value === null || seen.has(value)) return false
  seen.add(value)
  return fieldsOf(value).some(([name, field]) => (secretName.test(name) && field) || holdsSecret(field, seen))
}

function cleanCopy(value: unknown, copies: Map<unknown, object>): unknown {
  if (typeof value === 'string') return redactText(value)
  if (typeof value !== 'object' || value === null) return value
  const known = copies.get(value)
  if (known) return known
  const copy = Array.isArray(value) ? [] : value instanceof Error ? new Error() : {}
  copies.set(value, copy)
  for (const [name, field] of fieldsOf(value))
    Object.assign(copy, { [name]: secretName.test(name) && field ? removed : cleanCopy(field, copies) })
  return copy
}

/**
 * Takes session tokens, passwords and card data out of what goes to a log or a crash report.
 * A value that holds none comes back as the same object.
 */
export const redact = <T>(value: T): T => (holdsSecret(value, new Set()) ? (cleanCopy(value, new Map()) as T) : value)
