import { fileBody, type LocalFile } from '../../device/media/filePart'
import { plainData } from '../../domain/plainData.ts'
import { REQUEST_TIMEOUT, within } from '../../domain/within.ts'
import { settings } from '../../settings.ts'
import type { QueryConfig } from '../query.ts'
import { sendFile, UploadFailed } from '../sendFile.ts'
import { sendSmall } from '../sendSmall.ts'
import type { Token } from '../tokenStore.ts'

interface Target {
  readonly urlToUpload?: string
  readonly urlToRead?: string
  /** Headers that the upload needs. */
  readonly metadata?: Readonly<Record<string, string>>
}

async function findTarget(bookingId: string, contentType: string, session: Token | null) {
  const response = await fetch(`${settings.reviewMediaBaseUrl}/booking/${bookingId}/file`, {
    headers: {
      authorization: `Bearer ${session?.access_token ?? ''}`,
      'content-type': 'application/x-www-form-urlencoded',
      'file-content-type': contentType,
    },
  })
  const { urlToUpload, urlToRead, metadata } = response.ok ? (plainData(await response.json()) as Target) : {}
  if (!urlToUpload || !urlToRead) throw new UploadFailed(response.status, null)
  return { urlToUpload, urlToRead, metadata }
}

/** Stores a photo or a film for the review of an order; `address` is where it is read from then on. */
export const storeForReview = (
  bookingId: string,
  file: LocalFile,
  session: Token | null,
): QueryConfig<{ readonly address: string }> => ({
  call: () =>
    sendSmall(file, async small => {
      const { contentType } = small
      const target = await within(REQUEST_TIMEOUT, findTarget(bookingId, contentType, session))
      const headers = new Headers({ 'Content-Type': contentType, ...target.metadata })
      await sendFile(target.urlToUpload, {
        method: 'PUT',
        headers: Object.fromEntries(headers.entries()),
        body: await fileBody(small),
      })
      return { status: 200, data: target.urlToRead }
    }),
  transform: (address: string) => ({ address }),
  update: {},
})
