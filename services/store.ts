import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import type { Kind, Kinds } from './records.ts'

const frozen = <T>(value: T): T => {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return value
  Object.freeze(value)
  for (const inner of Object.values(value)) frozen(inner)
  return value
}

/** Plain JSON only: dates become texts, what is undefined goes. */
const plain = <T>(value: T): T => JSON.parse(JSON.stringify(value)) as T

/**
 * Records by kind and id. Reads come from memory, every write also goes to one table, which a later start may read.
 * Records are frozen: change one by saving another in its place.
 */
export const createStore = (file = ':memory:') => {
  if (file !== ':memory:') mkdirSync(dirname(file), { recursive: true })
  const db = new DatabaseSync(file)
  db.exec(`
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = OFF;
    CREATE TABLE IF NOT EXISTS records (kind TEXT, id TEXT, record TEXT, PRIMARY KEY (kind, id)) WITHOUT ROWID;
  `)
  const write = db.prepare('INSERT OR REPLACE INTO records (kind, id, record) VALUES (?, ?, ?)')
  const erase = db.prepare('DELETE FROM records WHERE kind = ? AND id = ?')

  let kinds = new Map<string, Map<string, unknown>>()
  const of = <K extends Kind>(kind: K): Map<string, Kinds[K]> => {
    if (!kinds.has(kind)) kinds.set(kind, new Map())
    return kinds.get(kind) as Map<string, Kinds[K]>
  }
  for (const row of db.prepare('SELECT kind, id, record FROM records').iterate())
    of(row.kind as Kind).set(row.id as string, frozen(JSON.parse(row.record as string)))

  return {
    get: <K extends Kind>(kind: K, id: string): Kinds[K] | undefined => of(kind).get(id),
    all: <K extends Kind>(kind: K): Kinds[K][] => [...of(kind).values()],
    find: <K extends Kind>(kind: K, test: (record: Kinds[K]) => boolean): Kinds[K] | undefined => {
      for (const record of of(kind).values()) if (test(record)) return record
      return undefined
    },

    save<K extends Kind>(kind: K, record: Kinds[K]): Kinds[K] {
      const kept = frozen(plain(record))
      of(kind).set(kept.id, kept)
      write.run(kind, kept.id, JSON.stringify(kept))
      return kept
    },
    remove(kind: Kind, id: string) {
      of(kind).delete(id)
      erase.run(kind, id)
    },
    clear() {
      kinds.clear()
      db.exec('DELETE FROM records')
    },
    /** Many writes as one: all or none, and much faster. What is only `supposed` shows its outcome and is not kept. */
    together<T>(work: () => T, supposed = false): T {
      const before = new Map([...kinds].map(([kind, records]) => [kind, new Map(records)]))
      let isKept = false
      db.exec('BEGIN')
      try {
        const done = work()
        isKept = !supposed
        return done
      } finally {
        db.exec(isKept ? 'COMMIT' : 'ROLLBACK')
        if (!isKept) kinds = before
      }
    },
    close: () => db.close(),
  }
}

export type Store = ReturnType<typeof createStore>
