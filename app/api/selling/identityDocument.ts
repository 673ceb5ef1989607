import { filePart, type LocalFile } from '../../device/media/filePart'
import { settings } from '../../settings.ts'
import { sendFile, UploadFailed } from '../sendFile.ts'

/** Shows the payment provider who somebody is; its id stands for the photo from then on. */
export async function uploadIdentityDocument(photo: LocalFile) {
  const body = new FormData()
  body.append('file', await filePart({ ...photo, fileName: 'identity-document.jpg' }))
  body.append('purpose', 'identity_document')
  const { paymentFilesBaseUrl, paymentPublishableKey } = settings
  const answer = await sendFile<{ readonly id: string }>(`${paymentFilesBaseUrl}/v1/files`, {
    headers: { Authorization: `Bearer ${paymentPublishableKey}` },
    body,
  })
  if (!answer.id) throw new UploadFailed(200, answer)
  return answer.id
}
