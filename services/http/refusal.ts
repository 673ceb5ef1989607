/** What a service will not do. Each format writes it in its own way. */
export class Refusal extends Error {
  readonly status: number
  readonly code: string
  /** What one service's format says beyond that. */
  readonly details: object

  constructor(status: number, code: string, message = code, details = {}) {
    super(message)
    this.status = status
    this.code = code
    this.details = details
  }
}

export const notFound = () => new Refusal(404, 'not-found', 'Not found.')
export const forbidden = () => new Refusal(403, 'forbidden', 'Forbidden.')
export const invalid = (message: string) => new Refusal(400, 'validation-invalid-params', message)
