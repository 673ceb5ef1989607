/** A query as an address carries it, without what is undefined. Lists go as one pair an element, with its place. */
export const queryText = (query: object, encodeKey: (key: string) => string = encodeURIComponent) =>
  Object.entries(query)
    .flatMap(([key, value]: [string, unknown]) =>
      Array.isArray(value) ? value.map((one, at) => [`${key}[${at}]`, one] as const) : [[key, value] as const],
    )
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeKey(key)}=${encodeURIComponent(String(value))}`)
    .join('&')
