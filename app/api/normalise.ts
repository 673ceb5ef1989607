import type { Uuid } from '../domain/records/records.ts'
import type { Entity, Included, Resource } from './resources.ts'
import { kindOf, shapes } from './shapes.ts'

export const idText = (id: Uuid | string) => (typeof id === 'string' ? id : id.uuid)

function processRelationships(relationships: Resource['relationships'] = {}) {
  const ids: Record<string, string | string[]> = {}
  for (const [name, relation] of Object.entries(relationships)) {
    const data = relation?.data
    if (data) ids[name] = 'id' in data ? idText(data.id) : data.map(({ id }) => idText(id))
  }
  return ids
}

export const processJsonApiEntity = <K extends keyof Included>(resource: Resource<K>) => {
  const { id, attributes, relationships } = resource
  const told = shapes[kindOf(resource)]?.(attributes)
  return { ...told, id: idText(id), relationships: processRelationships(relationships) } as object as Entity<K>
}

export function normalizedIncluded(included: readonly Resource[] = []): Included {
  // Without a prototype no type that an answer names can reach the one of all objects.
  const found: Record<string, Record<string, unknown>> = Object.create(null)
  for (const resource of included) {
    const entity = processJsonApiEntity(resource)
    ;(found[kindOf(resource)] ??= {})[entity.id] = entity
  }
  return found
}

/** The ids in their order, and each record once. */
export function normalize<T extends { readonly id: Uuid | string }>(items: readonly T[]) {
  if (!Array.isArray(items)) throw new TypeError('items should be an array')
  const ids = items.map(({ id }) => idText(id))
  return { ids, entities: Object.fromEntries(items.map((item, at) => [ids[at]!, item])) as Record<string, T> }
}
