import { filePart, type LocalFile } from '../device/media/filePart'
import { settings } from '../settings.ts'
import { sendFile, UploadFailed } from './sendFile.ts'
import { sendSmall } from './sendSmall.ts'
import type { TokenStore } from './tokenStore.ts'

/** A photo as the marketplace keeps it. */
export interface ImageRecord {
  readonly id: string
  readonly attributes: { readonly variants: Readonly<Record<string, { readonly url: string }>> }
}

const square = (side: number) => encodeURIComponent(`w:${side};h:${side};fit:crop`)
const query = [
  'expand=true',
  'fields.image=variants.listing-card,variants.listing-card-2x,variants.scaled-large,variants.scaled-xlarge',
  `imageVariant.listing-card=${square(400)}`,
  `imageVariant.listing-card-2x=${square(800)}`,
].join('&')

/** Sends one photo with the session as it is stored, and gives its id or, if wanted, the whole record. */
export async function uploadImageOnline(tokenStore: TokenStore, image?: LocalFile | null): Promise<string | undefined>
export async function uploadImageOnline(
  tokenStore: TokenStore,
  image: LocalFile | null | undefined,
  wantsRecord: true,
): Promise<ImageRecord | undefined>
export async function uploadImageOnline(tokenStore: TokenStore, image?: LocalFile | null, wantsRecord = false) {
  if (!image) return undefined
  const answer = await sendSmall(image, async small => {
    const token = await tokenStore.getToken()
    const body = new FormData()
    body.append('image', await filePart(small))
    return sendFile<{ readonly data: ImageRecord }>(`${settings.marketplaceApiBaseUrl}/v1/api/images/upload?${query}`, {
      headers: { Authorization: `Bearer ${token?.access_token ?? ''}` },
      body,
    })
  })
  if (!answer.data) throw new UploadFailed(200, answer)
  return wantsRecord ? answer.data : answer.data.id
}
