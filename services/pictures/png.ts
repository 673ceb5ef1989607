/*
 * Renders SVG text to pixels and packs them into a PNG by hand: signature, header, one compressed
 * data chunk and an end chunk.
 */
import { crc32, deflateSync } from 'node:zlib'
import { Resvg } from '@resvg/resvg-js'

export const chunk = (name: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), data])
  const frame = Buffer.alloc(body.length + 8)
  frame.writeUInt32BE(data.length)
  body.copy(frame, 4)
  // The checksum covers the name and the data but not the length before them.
  frame.writeUInt32BE(crc32(body), body.length + 4)
  return frame
}

/** Drops the lowest bit of each colour and the opacity, which nobody sees: half the size of the renderer's own file. */
export const toPng = (width: number, height: number, drawing: string) => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`
  const pixels = new Resvg(svg, { font: { loadSystemFonts: false } }).render().pixels
  // Three bytes a pixel, plus one at the start of each row for its filter.
  const rows = Buffer.alloc((width * 3 + 1) * height)
  let to = 0
  let from = 0
  for (let row = 0; row < height; row++) {
    // Steps over the filter byte, which stays 0 and so means unfiltered.
    to++
    for (let column = 0; column < width; column++, from += 4) {
      rows[to++] = pixels[from]! & 254
      rows[to++] = pixels[from + 1]! & 254
      rows[to++] = pixels[from + 2]! & 254
    }
  }
  const head = Buffer.alloc(13)
  head.writeUInt32BE(width)
  head.writeUInt32BE(height, 4)
  // Eight bits a channel, colour without opacity, and the standard compression, filtering and no
  // interlacing.
  head.set([8, 2, 0, 0, 0], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', head),
    chunk('IDAT', deflateSync(rows, { level: 5, memLevel: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
