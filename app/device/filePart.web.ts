export interface LocalFile {
  readonly uri: string
  readonly fileName: string
  readonly contentType: string
}

export const filePart = async ({ uri, fileName, contentType }: LocalFile): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], fileName, { type: contentType })
