/** What somebody types into the fields of a card. */
export interface CardEntry {
  readonly number: string
  readonly expiry: string
  readonly securityCode: string
  readonly postalCode: string
}
/** A card whose fields are complete. Phones leave `typed` out: there the vendor's own fields hold it. */
export interface EnteredCard {
  readonly typed?: CardEntry
}

const digitsOf = (text: string) => text.replace(/\D/g, '')
const isAmex = (number: string) => /^3[47]/.test(digitsOf(number))

/** In groups, as it stands on the card. */
export const groupCardNumber = (number: string) => {
  const digits = digitsOf(number).slice(0, 19)
  const groups = isAmex(digits) ? /^(\d{1,4})(\d{1,6})?(\d{1,5})?/ : /(\d{1,4})(\d{1,4})?(\d{1,4})?(\d{1,4})?(\d{1,3})?/
  return (groups.exec(digits) ?? []).slice(1).filter(Boolean).join(' ')
}

/** "12 / 30"; a month that can only have one digit gets its zero, and a year that is written out loses its first two. */
export const groupExpiry = (expiry: string) => {
  const typed = digitsOf(expiry.replace(/^([1-9])\D/, '0$1'))
  const digits = /^[2-9]/.test(typed) ? `0${typed}` : typed
  const [month, year] = [digits.slice(0, 2), digits.slice(2)]
  const shown = /^20\d\d/.test(year) ? year.slice(2, 4) : year.slice(0, year.startsWith('20') ? 3 : 2)
  return shown ? `${month} / ${shown}` : month
}

/** Its last digit is worked out from the others, which finds nearly every slip of the finger. */
export const isCardNumber = (number: string) => {
  const digits = [...digitsOf(number)].reverse().map(Number)
  const worth = digits.map((digit, place) => (place % 2 ? Math.floor((digit * 2) / 10) + ((digit * 2) % 10) : digit))
  const sum = worth.reduce((sum, digit) => sum + digit, 0)
  return digits.length >= 13 && sum % 10 === 0
}

export const expiryOf = (expiry: string) => {
  const digits = digitsOf(groupExpiry(expiry))
  return { month: Number(digits.slice(0, 2)), year: 2000 + Number(digits.slice(2)) }
}

/** A card is good until the end of its month. */
export const isExpiryAhead = (expiry: string, now: number) => {
  const { month, year } = expiryOf(expiry)
  return (
    digitsOf(groupExpiry(expiry)).length === 4 && month >= 1 && month <= 12 && new Date(year, month).getTime() > now
  )
}

export const isSecurityCode = (code: string, number: string) =>
  code.length === (isAmex(number) ? 4 : 3) && /^\d+$/.test(code)
