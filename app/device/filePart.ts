/** A file on this device. */
export interface LocalFile {
  readonly uri: string
  readonly fileName: string
  readonly contentType: string
}

/** One file of a multipart body. The phone reads it from its address while it sends, so that it never fills memory. */
export const filePart = async ({ uri, fileName, contentType }: LocalFile) =>
  ({ uri, name: fileName, type: contentType }) as unknown as Blob
