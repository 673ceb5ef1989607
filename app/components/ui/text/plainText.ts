const named = new Map(
  Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: '\u00a0',
    copy: '©',
    reg: '®',
    trade: '™',
    sect: '§',
    deg: '°',
    euro: '€',
    bull: '•',
    middot: '·',
    hellip: '…',
    ndash: '–',
    mdash: '—',
    lsquo: '‘',
    rsquo: '’',
    ldquo: '“',
    rdquo: '”',
  }),
)

/** Writes signs such as `&amp;` out, as a browser would. */
export const plainText = (text: string) =>
  text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|(\w+));/gi, (sign, decimal?: string, hex?: string, name = '') => {
    const code = decimal ? Number(decimal) : Number.parseInt(hex ?? '', 16)
    return code <= 0x10_ff_ff ? String.fromCodePoint(code) : (named.get(name) ?? sign)
  })

/** What a piece of HTML says. Nothing of it is ever run. */
export const wordsOfHtml = (html: string) =>
  plainText(
    html
      .replace(/<(script|style)\b[\s\S]*?(<\/\1\s*>|$)|<!--[\s\S]*?(-->|$)/gi, '')
      .replace(/<br\b[^>]*>|<\/(p|div|li|tr|h\d)\s*>/gi, '\n')
      .replace(/<[^>]*>/g, '')
      .trim(),
  )
