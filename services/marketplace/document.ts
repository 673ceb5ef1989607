import type { Data } from '../../app/domain/records/records.ts'
import { types } from '../codec.ts'

/** One thing as the marketplace shows it; what nobody asked for is never worked out. */
export interface Resource {
  readonly id: string
  readonly type: string
  readonly attributes: () => Data
  readonly relations?: Readonly<Record<string, () => Resource | readonly Resource[] | undefined>>
}

type Params = Readonly<Record<string, string | undefined>>
interface Tree {
  [name: string]: Tree
}

/** `a,a.b` as a tree: a with b below it. */
const treeOf = (paths = '') => {
  const tree: Tree = Object.create(null)
  for (const path of paths.split(',').filter(Boolean))
    path.split('.').reduce((at, name) => (at[name] ??= Object.create(null) as Tree), tree)
  return tree
}

const pick = (value: unknown, tree: Tree): unknown => {
  const names = Object.keys(tree)
  if (names.length === 0 || typeof value !== 'object' || value === null) return value
  const from = value as Data
  return Object.fromEntries(names.filter(name => name in from).map(name => [name, pick(from[name], tree[name]!)]))
}

export const reference = ({ id, type }: Resource) => ({ id: new types.UUID(id), type })

interface Written {
  id: unknown
  type: string
  attributes: unknown
  relationships?: Record<string, { data: unknown }>
}

/** JSON:API: the asked resources, and those that `include` leads to, each once. */
export const toDocument = (data: Resource | readonly Resource[], params: Params, meta?: Data) => {
  const fields: Record<string, Tree> = {}
  const included = new Map<string, Written>()

  const write = (resource: Resource): Written => {
    const chosen = (fields[resource.type] ??= treeOf(params[`fields.${resource.type}`]))
    return { ...reference(resource), attributes: pick(resource.attributes(), chosen) }
  }
  const relate = (written: Written, resource: Resource, tree: Tree) => {
    for (const name of Object.keys(tree)) {
      const relation = resource.relations?.[name]
      if (!relation) continue
      const found = relation()
      const limit = Number(params[`limit.${name}`] ?? Number.POSITIVE_INFINITY)
      const list = found === undefined ? [] : Array.isArray(found) ? found.slice(0, limit) : [found as Resource]
      const references = list.map(reference)
      written.relationships ??= {}
      written.relationships[name] = { data: Array.isArray(found) ? references : (references[0] ?? null) }
      for (const other of list) {
        const key = `${other.type} ${other.id}`
        if (!included.has(key)) included.set(key, write(other))
        relate(included.get(key)!, other, tree[name]!)
      }
    }
  }
  const whole = (resource: Resource) => {
    const written = write(resource)
    relate(written, resource, include)
    return written
  }

  const include = treeOf(params.include)
  return {
    data: Array.isArray(data) ? data.map(whole) : whole(data as Resource),
    ...(included.size > 0 && { included: [...included.values()] }),
    ...(meta && { meta }),
  }
}
