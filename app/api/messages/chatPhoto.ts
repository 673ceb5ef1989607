import { dataAddress, type LocalFile } from '../../device/media/filePart'
import { settings } from '../../settings.ts'
import { getFileSignature } from '../backendOperations.ts'
import { sendFile, UploadFailed } from '../sendFile.ts'
import { sendSmall } from '../sendSmall.ts'
import type { Token } from '../tokenStore.ts'

/** Puts a photo where both sides of an order can see it, and gives its address. Each try is allowed anew. */
export const uploadChatPhoto = (transactionId: string, photo: LocalFile, session: Token | null) =>
  sendSmall(photo, small => upload(transactionId, small, session))

async function upload(transactionId: string, photo: LocalFile, session: Token | null) {
  const { signature, apikey, cloudname, timestamp, publicId } = (await getFileSignature({ transactionId }, session))
    .data
  const body = new FormData()
  body.append('file', await dataAddress(photo))
  body.append('api_key', apikey)
  body.append('timestamp', String(timestamp))
  body.append('signature', signature)
  body.append('folder', 'dispute')
  body.append('public_id', publicId)
  const url = `${settings.mediaBaseUrl}/v1_1/${cloudname}/auto/upload`
  const answer = await sendFile<{ readonly secure_url: string }>(url, { body })
  if (!answer.secure_url) throw new UploadFailed(200, answer)
  return answer.secure_url
}
