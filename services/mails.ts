import { randomUUID } from 'node:crypto'
import type { Data } from '../app/domain/records/records.ts'
import type { Services } from './services.ts'

export const support = 'support@fernquill.test'

/** Keeps a mail in place of sending it. */
export const sendMail = ({ store, clock }: Services, to: string, about: string, values?: Data) =>
  store.save('mails', { id: randomUUID(), at: clock.iso(), to, about, values })
