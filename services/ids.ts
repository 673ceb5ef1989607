import { v5 } from 'uuid'

const ours = '0b7c2f4e-6a51-4d0c-9a3e-5f1d2c8b7a60'

/** The id of a record that has a name: always the same, in every start. */
export const namedId = (kind: string, name: string) => v5(`${kind}:${name}`, ours)

export const isUuid = (text: string) => /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i.test(text)

/** Seeds and tests may call a record by its name or by its id. */
export const idOf = (kind: string, called: string) => (isUuid(called) ? called : namedId(kind, called))
