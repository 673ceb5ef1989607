interface ImageFile {
  readonly type: 'image/jpeg' | 'image/png'
  readonly width: number
  readonly height: number
}

/** A JPEG is a row of segments, each with its length; one of the frame headers has the size. */
const readJpeg = (file: Buffer): ImageFile | undefined => {
  for (let at = 2; at + 9 < file.length && file[at] === 0xff; at += 2 + file.readUInt16BE(at + 2)) {
    const marker = file[at + 1]!
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)
    if (isFrame) return { type: 'image/jpeg', height: file.readUInt16BE(at + 5), width: file.readUInt16BE(at + 7) }
  }
  return undefined
}

/** What a file really is, whatever its name says. */
export const readImageFile = (file: Buffer): ImageFile | undefined => {
  if (file.length > 24 && file.subarray(0, 8).toString('latin1') === '\x89PNG\r\n\x1a\n')
    return { type: 'image/png', width: file.readUInt32BE(16), height: file.readUInt32BE(20) }
  return file[0] === 0xff && file[1] === 0xd8 ? readJpeg(file) : undefined
}
