import type { Data } from '../../app/domain/records/records.ts'
import type { Step } from '../clock.ts'
import { saveListing, saveUser } from '../marketplace/keep.ts'
import type { Listing } from '../records.ts'
import type { Store } from '../store.ts'

const beat = 10_000

/** The marks of being on air at this time, with nobody behind them. */
export const staged = (liveAt: unknown) => ({ liveAt, liveAtWith: { liveAt, isStaged: true } })

export const isStaged = ({ liveAt, liveAtWith, isFinished }: Data) => {
  const { isStaged, liveAt: last } = (liveAtWith ?? {}) as Data
  return isStaged === true && liveAt === last && !isFinished
}

/** The host has come: from now on it is for their device to say that the show goes on. */
export const handOver = (store: Store, show: Listing) => {
  const host = store.get('users', show.authorId)!
  const unstaged = <T extends { readonly publicData: Data }>(record: T): T => ({
    ...record,
    publicData: { ...record.publicData, liveAtWith: undefined },
  })
  saveListing(store, unstaged(show))
  saveUser(store, unstaged(host))
}

/** Nobody's device reports a seeded show. It goes on by itself until somebody's does, or a test says otherwise. */
export const stagedShows = (store: Store): Step[] => {
  const beats = <T extends { readonly publicData: Data }>(records: readonly T[], save: (record: T) => unknown) =>
    records
      .filter(({ publicData }) => isStaged(publicData))
      .map(record => ({
        at: Number(record.publicData.liveAt) + beat,
        take: (now: number) => void save({ ...record, publicData: { ...record.publicData, ...staged(now) } }),
      }))
  return [
    ...beats(store.all('listings'), listing => saveListing(store, listing)),
    ...beats(store.all('users'), user => saveUser(store, user)),
  ]
}
