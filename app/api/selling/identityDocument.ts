import { filePart, type LocalFile } from '../../device/media/filePart'
import { settings } from '../../settings.ts'
import { sendFile, UploadFailed } from '../sendFile.ts'
import { sendSmall } from '../sendSmall.ts'

/** The provider takes less than 8000 pixels and 10 MB. With half of that the small print can still be read. */
const legible = 4096

/** Shows the payment provider who somebody is; its id stands for the photo from then on. */
export async function uploadIdentityDocument(photo: LocalFile) {
  const { paymentFilesBaseUrl, paymentPublishableKey } = settings
  const send = async (small: LocalFile) => {
    const body = new FormData()
    body.append('file', await filePart({ ...small, fileName: 'identity-document.jpg' }))
    body.append('purpose', 'identity_document')
    return sendFile<{ readonly id: string }>(`${paymentFilesBaseUrl}/v1/files`, {
      headers: { Authorization: `Bearer ${paymentPublishableKey}` },
      body,
    })
  }
  const answer = await sendSmall(photo, send, legible)
  if (!answer.id) throw new UploadFailed(200, answer)
  return answer.id
}
