import { parseJson } from '../domain/parseJson.ts'
import { TimedOut, UPLOAD_TIMEOUT } from '../domain/within.ts'

/** Status 0 means that no answer came. */
export class UploadFailed extends Error {
  override name = 'UploadFailed'
  readonly status: number
  readonly body: unknown
  constructor(status: number, body: unknown) {
    super(`The photo was not taken, status ${status}`)
    this.status = status
    this.body = body
  }
}

interface Request {
  readonly method?: 'POST' | 'PUT'
  readonly headers?: Readonly<Record<string, string>>
  /** A form with its files, or one file as it is (`fileBody`). */
  readonly body: FormData | Blob
}

/** On phones `fetch` sends no files, and only this request streams them. It writes the type of a form itself. */
export const sendFile = <Answer>(url: string, { method = 'POST', headers = {}, body }: Request) =>
  new Promise<Partial<Answer>>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open(method, url)
    for (const [name, value] of Object.entries({ Accept: 'application/json', ...headers }))
      request.setRequestHeader(name, value)
    request.timeout = UPLOAD_TIMEOUT
    request.addEventListener('timeout', () => reject(new TimedOut('The photo took too long')))
    request.addEventListener('error', () => reject(new UploadFailed(0, null)))
    request.addEventListener('load', () => {
      const answer = parseJson(request.responseText) as Partial<Answer> | null
      if (request.status >= 200 && request.status < 300) resolve(answer ?? {})
      else reject(new UploadFailed(request.status, answer))
    })
    request.send(body)
  })
