import type { Uuid } from '../domain/records.ts'

/* oxlint-disable typescript/no-explicit-any -- answers come in here, untyped */

interface Reference {
  readonly id: Uuid | string
  readonly type: string
}

/** A resource as the marketplace sends it, its values still of the client's own types. */
export interface Resource extends Reference {
  readonly attributes?: Readonly<Record<string, any>>
  readonly relationships?: Readonly<Record<string, { readonly data?: Reference | readonly Reference[] | null } | null>>
}

/** A resource made flat: its attributes, and the ids of what it is related to. */
export interface Entity {
  readonly id: string
  /** An id, or a list of ids. */
  readonly relationships: Readonly<Record<string, any>>
  readonly [attribute: string]: any
}

/** What an answer included, by type and id. */
export type Included = Readonly<Record<string, Readonly<Record<string, Entity>> | undefined>>

export const idText = (id: Uuid | string) => (typeof id === 'string' ? id : id.uuid)

/** Money, ids and decimals of the client become plain records: the store holds no classes. */
const plain = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(plain)
  if (typeof value !== 'object' || value === null || value instanceof Date) return value
  const { _sdkType, ...fields } = value as { _sdkType?: string }
  return Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, plain(field)]))
}

const processRelationships = (relationships: Resource['relationships'] = {}) => {
  const ids: Record<string, string | string[]> = {}
  for (const [name, relation] of Object.entries(relationships)) {
    const data = relation?.data
    if (data) ids[name] = Array.isArray(data) ? data.map(({ id }) => idText(id)) : idText((data as Reference).id)
  }
  return ids
}

export const processJsonApiEntity = ({ id, attributes, relationships }: Resource): Entity => ({
  ...(plain(attributes ?? {}) as object),
  id: idText(id),
  relationships: processRelationships(relationships),
})

export function normalizedIncluded(included: readonly (Resource | null)[] = []): Included {
  // Without a prototype no type that an answer names can reach the one of all objects.
  const found: Record<string, Record<string, Entity>> = Object.create(null)
  for (const resource of included) {
    if (!resource) continue
    const entity = processJsonApiEntity(resource)
    const kind = resource.type === 'currentUser' ? 'user' : resource.type
    ;(found[kind] ??= {})[entity.id] = entity
  }
  return found
}

/** The ids in their order, and each record once. */
export function normalize<T extends { readonly id: Uuid | string }>(items: readonly T[]) {
  if (!Array.isArray(items)) throw new TypeError('items should be an array')
  const ids = items.map(({ id }) => idText(id))
  return { ids, entities: Object.fromEntries(items.map((item, at) => [ids[at]!, item])) as Record<string, T> }
}
