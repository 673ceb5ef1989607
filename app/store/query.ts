import { type Middleware, type UnknownAction, weakMapMemoize } from '@reduxjs/toolkit'
import type { QueryConfig, QueryResult } from '../api/query.ts'
import { createOrder } from '../domain/inOrder.ts'
import type { Entities } from '../domain/records/records.ts'
import { updateRecords, type Changes } from './entities.ts'
import { deleteToken } from './session.ts'

const type = 'QUERY'

/** Dispatched, it runs the request, merges its records and resolves with the result. */
export const runQuery = <T>(query: QueryConfig<T>) => ({ type, query })

/** One write an answer: each kind that the query updates takes in what the transform made for it. */
const changesOf = ({ update }: QueryConfig<unknown>, records: Partial<Entities>) => {
  const changes: Record<string, unknown> = {}
  for (const [kind, merge] of Object.entries(update) as [keyof Entities, (now: unknown, next: unknown) => unknown][]) {
    const next = records[kind]
    if (next !== undefined) changes[kind] = (now: unknown) => merge(now, next)
  }
  return changes as Changes
}

interface Asked {
  readonly answer?: unknown
  readonly isFailure: boolean
  /** It names people, and may know an older record of the person than the store. */
  readonly isOvertaken?: boolean
}
const unanswered: Asked = { isFailure: true }
const ask = ({ call }: QueryConfig<unknown>): Promise<Asked> =>
  call().then(
    answer => ({ answer, isFailure: false }),
    (answer: unknown) => ({ answer, isFailure: true }),
  )

/** `report` hears of answers that could not be read; to the caller they are failures like any other. */
export const queryMiddleware =
  (report: (error: unknown) => void): Middleware =>
  ({ dispatch, getState }) => {
    let signOuts = 0
    /** Of the person's record. */
    let writesEnded = 0
    let lastWrite: Promise<unknown> = Promise.resolve()

    /** One after another, since most answer with the whole record. */
    const write = (query: QueryConfig<unknown>) => {
      const begun = signOuts
      const turn = lastWrite.then(async () => {
        if (begun !== signOuts) return unanswered
        const answer = await ask(query)
        writesEnded += 1
        return answer
      })
      lastWrite = turn
      return turn
    }

    /** By what reads an answer: answers of two kinds tell different parts of the record. */
    const isNewsOf = weakMapMemoize((_transform: unknown) => createOrder())

    /** What was asked for before a write had ended, or a newer answer had come, may be old: the record is read again. */
    const read = async (query: QueryConfig<unknown>): Promise<Asked> => {
      const isMine = 'myUser' in query.update
      const begun = writesEnded
      const isNews = isMine ? isNewsOf(query.transform)() : () => true
      const answer = await ask(query)
      if (answer.isFailure || (begun === writesEnded && isNews())) return answer
      return isMine ? read(query) : { ...answer, isOvertaken: 'users' in query.update }
    }

    /** Of the person themselves, the answer then only tells what the store does not know. */
    const withNewerMe = (records: Partial<Entities>): Partial<Entities> => {
      const { myUser, users }: Entities = getState().entities
      const { id = '' } = myUser
      const me = records.users?.[id]
      return me ? { ...records, users: { ...records.users, [id]: { ...me, ...users[id] } } } : records
    }

    const run = async (query: QueryConfig<unknown>): Promise<QueryResult<unknown>> => {
      const begun = signOuts
      const { answer, isFailure, isOvertaken } = await (query.changesMyUser ? write(query) : read(query))
      // What was asked for one person must not reach the next one, a refusal least of all.
      if (begun !== signOuts) return { ok: false, status: 0 }
      const { status: told, data } = (answer ?? {}) as Record<string, unknown>
      const status = typeof told === 'number' ? told : 0
      if (isFailure || status < 200 || status > 299) return { ok: false, status, body: data }
      try {
        const transformed = query.transform(data)
        const records = transformed as Partial<Entities>
        dispatch(updateRecords(changesOf(query, isOvertaken ? withNewerMe(records) : records)))
        return { ok: true, status, body: data, transformed }
      } catch (error) {
        report(error)
        return { ok: false, status: 0 }
      }
    }

    return next => action => {
      if (deleteToken.match(action as UnknownAction)) {
        signOuts += 1
        lastWrite = Promise.resolve()
      }
      return (action as UnknownAction).type === type ? run((action as ReturnType<typeof runQuery>).query) : next(action)
    }
  }
