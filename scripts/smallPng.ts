import { deflateSync } from 'node:zlib'
import { Resvg } from '@resvg/resvg-js'
import { chunk } from '../services/pictures/png.ts'

/** Alike colours of the picture as one: their mean, and how many points have it. */
interface Tone {
  readonly key: number
  readonly count: number
  readonly mean: readonly number[]
}

const channels = [0, 1, 2] as const
const keyOf = (pixels: Buffer, at: number) =>
  ((pixels[at]! >> 2) << 12) | ((pixels[at + 1]! >> 2) << 6) | (pixels[at + 2]! >> 2)

function tonesOf(pixels: Buffer) {
  const sums = new Map<number, number[]>()
  for (let at = 0; at < pixels.length; at += 4) {
    const key = keyOf(pixels, at)
    const sum = sums.get(key) ?? [0, 0, 0, 0]
    if (!sum[3]) sums.set(key, sum)
    for (const channel of channels) sum[channel]! += pixels[at + channel]!
    sum[3]!++
  }
  return [...sums].map(([key, [red, green, blue, count]]): Tone => ({
    key,
    count: count!,
    mean: [red!, green!, blue!].map(sum => sum / count!),
  }))
}

const sum = (tones: readonly Tone[], of: (tone: Tone) => number) =>
  tones.reduce((total, tone) => total + of(tone) * tone.count, 0)

function groupOf(tones: Tone[]) {
  const count = sum(tones, () => 1)
  const mean = channels.map(channel => sum(tones, tone => tone.mean[channel]!) / count)
  const spread = channels.map(channel => sum(tones, tone => (tone.mean[channel]! - mean[channel]!) ** 2))
  const worst = Math.max(...spread)
  return { tones, mean, worst, channel: spread.indexOf(worst) }
}

/** Splits the group that strays most from its mean, until there are as many as a palette holds. */
function paletteOf(tones: Tone[], size: number) {
  const groups = [groupOf(tones)]
  while (groups.length < size) {
    const next = groups.reduce((a, b) => (b.worst > a.worst ? b : a))
    const isLow = (tone: Tone) => tone.mean[next.channel]! < next.mean[next.channel]!
    const halves = [next.tones.filter(isLow), next.tones.filter(tone => !isLow(tone))]
    if (halves.some(half => !half.length)) break
    groups.splice(groups.indexOf(next), 1, ...halves.map(groupOf))
  }
  return groups
}

/** A picture with a palette: a third of the size, and drawings lose nothing that an eye would miss. */
export function smallPng(svg: string, width: number) {
  const picture = new Resvg(svg, { fitTo: { mode: 'width', value: width }, font: { loadSystemFonts: false } }).render()
  const { pixels, height } = picture
  const palette = paletteOf(tonesOf(pixels), 256)
  const places = new Map(palette.flatMap(({ tones }, place) => tones.map(({ key }) => [key, place] as const)))

  const rows = Buffer.alloc((width + 1) * height)
  for (let row = 0; row < height; row++)
    for (let column = 0; column < width; column++)
      rows[row * (width + 1) + 1 + column] = places.get(keyOf(pixels, (row * width + column) * 4))!

  const head = Buffer.alloc(13)
  head.writeUInt32BE(width)
  head.writeUInt32BE(height, 4)
  head.set([8, 3, 0, 0, 0], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', head),
    chunk('PLTE', Buffer.from(palette.flatMap(({ mean }) => mean.map(Math.round)))),
    chunk('IDAT', deflateSync(rows, { level: 9, memLevel: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
