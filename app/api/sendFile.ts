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

/** On phones `fetch` sends no files, and only this request streams them. It writes the `Content-Type` itself. */
export const sendFile = <Answer>(url: string, key: string, body: FormData) =>
  new Promise<Partial<Answer>>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('POST', url)
    request.setRequestHeader('Authorization', `Bearer ${key}`)
    request.setRequestHeader('Accept', 'application/json')
    request.timeout = UPLOAD_TIMEOUT
    request.addEventListener('timeout', () => reject(new TimedOut('The photo took too long')))
    request.addEventListener('error', () => reject(new UploadFailed(0, null)))
    request.addEventListener('load', () => {
      const answer = parseJson(request.responseText) as Partial<Answer> | null
      if (request.status >= 200 && request.status < 300 && answer) resolve(answer)
      else reject(new UploadFailed(request.status, answer))
    })
    request.send(body)
  })
