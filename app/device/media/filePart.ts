import { File } from 'expo-file-system'

/** A file on this device. */
export interface LocalFile {
  readonly uri: string
  readonly fileName: string
  readonly contentType: string
}

// The phone reads both from their address while it sends, so that they never fill memory.

/** One file of a multipart body. */
export const filePart = async ({ uri, fileName, contentType }: LocalFile) =>
  ({ uri, name: fileName, type: contentType }) as unknown as Blob

/** A file as the whole body of a request, whose `Content-Type` has to be said. */
export const fileBody = async ({ uri }: LocalFile) => ({ uri }) as unknown as Blob

/** The whole file within a text, for services that take none but that. */
export const dataAddress = async ({ uri, contentType }: LocalFile) =>
  `data:${contentType};base64,${await new File(uri).base64()}`

/** What was picked is a copy, which would stay on the phone. */
export function removeCopy(uri: string) {
  try {
    new File(uri).delete()
  } catch {
    // It is gone already.
  }
}

/** Phones empty the place where picked photos lie. */
export const isThere = async (uri: string) => new File(uri).exists
