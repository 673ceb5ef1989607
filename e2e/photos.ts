import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'

const png = readFileSync('app/assets/favicon.png')
/** Nobody reads what stands behind a picture but `photoName`. */
const photo = (name: string) => ({
  name: `${name}.png`,
  mimeType: 'image/png',
  buffer: Buffer.concat([png, Buffer.from(name)]),
})
export const photoName = (file: Buffer) => file.subarray(png.length).toString()

/** Each is a file of its own name, in whatever asks for one once something is pressed. */
export async function choosePhotos(page: Page, names: readonly string[], press: () => Promise<void>) {
  const chooser = page.waitForEvent('filechooser')
  await press()
  await (await chooser).setFiles(names.map(photo))
}
