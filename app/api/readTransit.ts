import { library } from './marketplace.ts'

/** Typed values, repeated names and escaped texts. */
const special = /"(~[^:]|\^[^ ])/

/** Records come as `["^ ", "~:name", value, …]`, or in the long form as `{"~:name": value}`. */
const plain = (_: string, value: unknown) => {
  if (typeof value === 'string') return value.replace(/^~:/, '')
  if (typeof value !== 'object' || value === null) return value
  if (!Array.isArray(value))
    return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name.slice(2), inner]))
  if (value[0] !== '^ ') return value
  return Object.fromEntries(value.flatMap((name, i) => (i % 2 ? [[name, value[i + 1]]] : [])))
}

/** What our own backend answers. Start-up reads only plain records, which need not wait for the marketplace's library. */
export const readTransit = async (text: string): Promise<unknown> =>
  special.test(text) ? (await library()).transit.read(text) : JSON.parse(text, plain)
