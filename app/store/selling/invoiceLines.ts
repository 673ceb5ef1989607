import { type InvoiceLine, sortLines } from '../../domain/selling/invoiceLines.ts'
import { action } from '../actions.ts'
import type { Ids } from '../paging.ts'
import { reducer } from '../reducer.ts'
import type { RootState } from '../root.ts'

/** A line in the form's own words. */
export interface LineValues {
  readonly label: string
  readonly amount: string
  readonly groupId: string
  readonly quantity: number
}
interface Typed {
  /** A new one without it. */
  readonly line?: InvoiceLine
  readonly values: LineValues
}

/** What this device keeps for the person. */
interface Kept {
  /** Unknown until it has been read. */
  readonly lines?: readonly InvoiceLine[]
  readonly hasFullFeesForSeller: boolean
}

/** Also asks which of the lines were billed by an earlier run of the app, and drops those. */
export const readInvoiceLines = action('READ_INVOICE_LINES')
/** A new line, or a changed one. */
export const keepInvoiceLine = action('KEEP_INVOICE_LINE', (line: InvoiceLine) => ({ line }))
/** `invoiceIds` are the listings that bill them now. */
export const dropInvoiceLines = action('DROP_INVOICE_LINES', (lines: readonly InvoiceLine[], invoiceIds: Ids = []) => ({
  ids: lines.map(({ id }) => id),
  billed: invoiceIds.length > 0 ? lines.map(({ groupId }) => groupId) : [],
  invoiceIds,
}))
/** They go to their buyer: until it is known what became of that, nobody changes them. */
export const sendInvoiceLines = action('SEND_INVOICE_LINES', (lines: readonly InvoiceLine[]) => ({
  lines: lines.map(line => ({ ...line, isSent: true })),
}))
/** Those that were billed are gone, and the others were not. */
export const invoiceLinesSettled = action('INVOICE_LINES_SETTLED')
/** Who pays the fee of the whole batch. */
export const chooseInvoiceFee = action('CHOOSE_INVOICE_FEE', (hasFullFeesForSeller: boolean) => ({
  hasFullFeesForSeller,
}))
/** Stands there again for whoever was called away from it. */
export const lineTyped = action('INVOICE_LINE_TYPED', (typed?: Typed) => ({ typed }))
export const invoiceLinesRead = action('INVOICE_LINES_READ', (kept: Required<Kept>) => kept)

interface InvoiceLinesState extends Kept {
  readonly typed?: Typed
  readonly isSettled: boolean
}

const without = (lines: Kept['lines'] = [], gone: readonly string[]) => lines.filter(({ id }) => !gone.includes(id))

/** What is typed shows at once, however slow the device's storage is. */
export const invoiceLines = reducer<InvoiceLinesState>({ hasFullFeesForSeller: false, isSettled: false }, ({ on }) => [
  on(keepInvoiceLine, ({ lines }, { line }) => ({
    lines: sortLines([...without(lines, [line.id]), line]),
    typed: undefined,
  })),
  on(dropInvoiceLines, ({ lines, typed }, { ids }) => ({
    lines: without(lines, ids),
    typed: ids.includes(typed?.line?.id ?? '') ? undefined : typed,
  })),
  on(sendInvoiceLines, ({ lines }, { lines: sent }) => ({
    lines: lines?.map(line => sent.find(({ id }) => id === line.id) ?? line),
    isSettled: false,
  })),
  on(invoiceLinesSettled, () => ({ isSettled: true })),
  on(lineTyped, (_, { typed }) => ({ typed })),
  on(chooseInvoiceFee, (_, { hasFullFeesForSeller }) => ({ hasFullFeesForSeller })),
  on(invoiceLinesRead, (_, { lines, hasFullFeesForSeller }) => ({ lines: sortLines(lines), hasFullFeesForSeller })),
])

/** Whether it may have been billed. */
export const selectIsLineSent =
  (id?: string) =>
  ({ invoiceLines: { lines = [], isSettled } }: RootState) =>
    !isSettled && lines.some(line => line.id === id && line.isSent)
