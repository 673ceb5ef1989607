const isRecord = (value: unknown): value is object => Object.prototype.toString.call(value) === '[object Object]'

const isEmpty = (value: unknown) =>
  value == null ||
  value === '' ||
  (Array.isArray(value) && value.length === 0) ||
  (isRecord(value) && Object.keys(value).length === 0)

/** True when nothing of what is given holds anything; 0, false and blanks are something. */
export const isNilOrEmpty = (...values: unknown[]) => values.every(isEmpty)

/** The values of a record that may not be there. */
export const convertHashmapToArray = <T>(record?: Readonly<Record<string, T>> | null): T[] =>
  Object.values(record ?? {})
