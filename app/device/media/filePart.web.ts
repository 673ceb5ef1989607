export interface LocalFile {
  readonly uri: string
  readonly fileName: string
  readonly contentType: string
}

export const fileBody = async ({ uri }: LocalFile) => (await fetch(uri)).blob()

export const filePart = async (file: LocalFile): Promise<Blob> =>
  new File([await fileBody(file)], file.fileName, { type: file.contentType })

export const dataAddress = async (file: LocalFile) => {
  const reader = new FileReader()
  reader.readAsDataURL(await filePart(file))
  await new Promise((resolve, reject) => Object.assign(reader, { onload: resolve, onerror: reject }))
  return String(reader.result)
}

/** A browser makes no copies. */
export const removeCopy = (_uri: string) => {}

/** A browser forgets picked files along with the page on which they were picked. */
export const isThere = (uri: string) =>
  fetch(uri).then(
    () => true,
    () => false,
  )
