import { notesUnder } from '../notes.ts'
import { storageKeys } from '../storageKeys.ts'

// Phones end an app at any moment, and a session can be lost.
const notes = notesUnder(storageKeys.untoldPayment)

/**
 * The orders for which the person began to pay on this device without having heard how that ended. Without them, what
 * the marketplace knows still gets settled.
 */
export const untoldPayments = notes.all
export const owePaymentNews = notes.add
export const paymentNewsTold = notes.remove
