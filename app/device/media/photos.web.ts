import type { LocalFile } from './filePart'

const addresses = new Map<string, string>()

/** A file has the same address however often it is picked, so that nobody has it twice. */
const addressOf = (file: File) => {
  const key = [file.name, file.size, file.lastModified].join('/')
  const address = addresses.get(key) ?? URL.createObjectURL(file)
  addresses.set(key, address)
  return address
}

const chooseFiles = (about: { multiple?: boolean; capture?: string }) =>
  new Promise<readonly LocalFile[]>(resolve => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', ...about })
    input.addEventListener('cancel', () => resolve([]))
    input.addEventListener('change', () =>
      resolve(
        [...(input.files ?? [])].map(file => ({
          uri: addressOf(file),
          fileName: file.name,
          contentType: file.type,
        })),
      ),
    )
    input.click()
  })

/** Browsers know no limit: there may be more than was asked for. */
export const choosePhotos = (most = 1, _asker?: string) => chooseFiles({ multiple: most > 1 })

/** Browsers of phones open the camera; those of computers let one choose a file. */
export const takePhoto = (_asker?: string): Promise<readonly LocalFile[] | 'denied'> =>
  chooseFiles({ capture: 'environment' })

export const askerOfLastRun = async (): Promise<string | null> => null
export const photosOfLastRun = async (): Promise<readonly LocalFile[]> => []
