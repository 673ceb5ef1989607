/**
 * "open": nothing was taken yet, and it can still be paid. "elsewhere": the same, but its buyer was led to another page,
 * where it can go through without us until a new payment takes its place.
 */
export type PaymentState = 'open' | 'elsewhere' | 'processing' | 'paid' | 'canceled'

/** A payment as the provider knows it. One that was given back since reads "paid" as well. */
export interface Payment {
  readonly state: PaymentState
  /** The card that has paid, or is about to. */
  readonly cardId?: string
  /** Why the last try came to nothing. */
  readonly refusal?: { readonly code?: string; readonly declineCode?: string; readonly message?: string }
}
