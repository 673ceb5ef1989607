import type { LocalFile } from './filePart'

const chooseFile = (camera?: string) =>
  new Promise<LocalFile | undefined>(resolve => {
    const input = document.createElement('input')
    Object.assign(input, { type: 'file', accept: 'image/*' }, camera && { capture: camera })
    input.addEventListener('cancel', () => resolve(undefined))
    input.addEventListener('change', () => {
      const file = input.files?.[0]
      resolve(file && { uri: URL.createObjectURL(file), fileName: file.name, contentType: file.type })
    })
    input.click()
  })

export const choosePhoto = () => chooseFile()

/** Browsers of phones open the camera; those of computers let one choose a file. */
export const takePhoto = (): Promise<LocalFile | 'denied' | undefined> => chooseFile('environment')
