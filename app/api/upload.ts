import { filePart, type LocalFile } from '../device/filePart'
import { parseJson } from '../domain/parseJson.ts'
import { TimedOut, UPLOAD_TIMEOUT } from '../domain/within.ts'
import { settings } from '../settings.ts'
import type { TokenStore } from './tokenStore.ts'

/** A photo as the marketplace keeps it. */
export interface ImageRecord {
  readonly id: string
  readonly attributes: { readonly variants: Readonly<Record<string, { readonly url: string }>> }
}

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

const square = (side: number) => encodeURIComponent(`w:${side};h:${side};fit:crop`)
const query = [
  'expand=true',
  'fields.image=variants.listing-card,variants.listing-card-2x,variants.scaled-large,variants.scaled-xlarge',
  `imageVariant.listing-card=${square(400)}`,
  `imageVariant.listing-card-2x=${square(800)}`,
].join('&')

/** On phones `fetch` sends no files, and only this request streams them. It writes the `Content-Type` itself. */
const post = (url: string, token: string, body: FormData) =>
  new Promise<ImageRecord>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('POST', url)
    request.setRequestHeader('Authorization', `Bearer ${token}`)
    request.setRequestHeader('Accept', 'application/json')
    request.timeout = UPLOAD_TIMEOUT
    request.addEventListener('timeout', () => reject(new TimedOut('The photo took too long')))
    request.addEventListener('error', () => reject(new UploadFailed(0, null)))
    request.addEventListener('load', () => {
      const answer = parseJson(request.responseText) as { data?: ImageRecord } | null
      if (request.status >= 200 && request.status < 300 && answer?.data) resolve(answer.data)
      else reject(new UploadFailed(request.status, answer))
    })
    request.send(body)
  })

/** Sends one photo with the session as it is stored, and gives its id or, if wanted, the whole record. */
export async function uploadImageOnline(tokenStore: TokenStore, image?: LocalFile | null): Promise<string | undefined>
export async function uploadImageOnline(
  tokenStore: TokenStore,
  image: LocalFile | null | undefined,
  wantsRecord: true,
): Promise<ImageRecord | undefined>
export async function uploadImageOnline(tokenStore: TokenStore, image?: LocalFile | null, wantsRecord = false) {
  if (!image) return undefined
  const token = await tokenStore.getToken()
  const body = new FormData()
  body.append('image', await filePart(image))
  const record = await post(
    `${settings.marketplaceApiBaseUrl}/v1/api/images/upload?${query}`,
    token?.access_token ?? '',
    body,
  )
  return wantsRecord ? record : record.id
}
