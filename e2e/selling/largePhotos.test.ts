/*
 * Checks what becomes of photos between the device and the upload. It makes a large JPEG in the
 * browser whose pixels lie on their side, sends it through the editor's file chooser with a small
 * picture, and reads both back from `control`. The colours of the halves tell whether a picture is
 * upright, and its measurements whether it was shrunk.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expect, test } from '../app.ts'
import { openEditor, press, rememberPlant } from '../seller.ts'

/** What stands in a camera's file beside the picture: that it was held upright, so that its left side is above. */
const heldUpright = Buffer.from('ffe1002245786966000049492a0008000000010012010300010000000600000000000000', 'hex')

/** As a camera takes it, lying on its side: red above, blue below, and too grainy to be small. */
async function takeLargePhoto(page: Page) {
  // The picture is drawn in the page, where a canvas and a JPEG encoder are at hand, and travels
  // back as base64 text.
  const base64 = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3200, height: 1600 })
    const pen = canvas.getContext('2d')!
    const picture = pen.createImageData(3200, 1600)
    for (let at = 0; at < picture.data.length; at += 4) {
      // Each pixel takes four values, so `at / 4` counts pixels and the remainder gives the
      // column: 6400 is pixel 1600, the first blue one, and 12800 is pixel 3200, column 0 of the
      // second row, red again.
      const isLeft = (at / 4) % 3200 < 1600
      // The random green makes the file hard to compress. It does not disturb `look`, which
      // compares red with blue only.
      picture.data.set([isLeft ? 200 : 0, Math.random() * 99, isLeft ? 0 : 200, 255], at)
    }
    pen.putImageData(picture, 0, 0)
    return canvas.toDataURL('image/jpeg').split(',')[1]!
  })
  const file = Buffer.from(base64, 'base64')
  // A JPEG begins with a marker of two bytes that has to stay in front, so the addition goes in
  // right behind it.
  return Buffer.concat([file.subarray(0, 2), heldUpright, file.subarray(2)])
}

/** Its size, and the colours above and below. */
const look = (page: Page, photo: Buffer) =>
  page.evaluate(
    async address => {
      const image = Object.assign(new Image(), { src: address })
      await image.decode()
      const { naturalWidth: width, naturalHeight: height } = image
      const pen = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!
      pen.drawImage(image, 0, 0)
      // One pixel in the middle of each half is enough, and it lies well away from the border,
      // where compression mixes the colours.
      const colours = [0.25, 0.75].map(part => {
        const [red = 0, , blue = 0] = pen.getImageData(width / 2, height * part, 1, 1).data
        return red > blue ? 'red' : 'blue'
      })
      return [width, height, ...colours]
    },
    `data:image/jpeg;base64,${photo.toString('base64')}`,
  )

test('a large photo goes up as large as anybody sees it, and upright; one of few pixels as it is', async ({
  page,
  control,
  signedInAs,
}) => {
  await rememberPlant(control, 'sage')
  await signedInAs('sage')
  await openEditor(page)
  const large = await takeLargePhoto(page)
  // Tests the photo itself first: 3200 × 1600 pixels must already be shown as 1600 × 3200, or the
  // result at the end would prove nothing.
  expect(await look(page, large)).toEqual([1600, 3200, 'red', 'blue'])
  // Half a million bytes behind the picture make the file heavy without adding a pixel, so a
  // decision by file size would be caught.
  const small = Buffer.concat([readFileSync('app/assets/favicon.png'), Buffer.alloc(500_000)])
  // The wait starts before the presses, as the event would otherwise be missed.
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Add a photo')
  await press(page, 'Choose from library')
  await (
    await chooser
  ).setFiles([
    { name: 'large.jpg', mimeType: 'image/jpeg', buffer: large },
    { name: 'small.png', mimeType: 'image/png', buffer: small },
  ])
  await press(page, 'Save and Quit')

  const files = async () => (await control.data('uploads')).map(({ base64 }) => Buffer.from(base64, 'base64'))
  await expect.poll(async () => (await files()).length).toBe(2)
  // Either can be there first.
  const [shrunk, ...others] = (await files()).filter(file => !file.equals(small))
  // All files equal to the small one byte for byte are filtered out, so nothing besides the shrunk
  // photo means that the small one arrived unchanged.
  expect(others).toEqual([])
  // From 1600 × 3200 to 1200 × 2400 both sides shrink by a quarter, so the proportions stay.
  expect(await look(page, shrunk!)).toEqual([1200, 2400, 'red', 'blue'])
})
