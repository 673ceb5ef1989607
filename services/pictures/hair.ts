/** A head is 116 wide around x 200, its crown at y 104 and its chin at y 246. */
export interface Hair {
  /** Behind head and shoulders. */
  back: string
  /**
   * Painted after the face, so it overlaps the forehead and temples. A hat or scarf is painted
   * later still.
   */
  front: string
}

/**
 * One closed outline: over the crown from the left temple to the right one, then back along the
 * hairline.
 */
const cap =
  'M138 176C130 112 164 88 202 88S272 112 262 176C258 150 248 134 226 126 200 144 164 144 150 142 144 150 141 162 138 176Z'
/**
 * Shared by bob, long and tail, which differ only in what hangs behind the head.
 */
const parted = 'M136 186C128 116 164 86 200 86S272 116 264 186C262 154 246 130 206 118 172 128 142 150 136 186Z'

/**
 * A chain of equal circles along an arc, both ends included. The count must be at least 2, since
 * count - 1 is the divisor. On a full turn the last circle covers the first, so the 17 of the afro
 * show as 16.
 */
const curls = (x: number, y: number, reach: number, size: number, from: number, to: number, count: number) =>
  Array.from({ length: count }, (_, index) => {
    // The y axis points down, so angles run clockwise and 1.5 π is the top of the head.
    const angle = from + ((to - from) * index) / (count - 1)
    // Two half arcs, because SVG leaves out an arc that ends where it starts. At size 22 the path
    // starts 22 left of the centre, goes 44 right and comes 44 back.
    return `M${(x + Math.cos(angle) * reach - size).toFixed(1)} ${(y + Math.sin(angle) * reach).toFixed(1)}a${size} ${size} 0 1 0 ${size * 2} 0a${size} ${size} 0 1 0 ${-size * 2} 0Z`
  }).join('')

/**
 * The order counts: portraits pick from the values of this object, so a new or moved style can
 * change the hair of existing portraits.
 */
export const hairs = {
  short: { back: '', front: cap },
  swept: {
    back: '',
    front:
      'M139 172C134 138 140 112 160 98 190 74 250 82 262 118 268 136 264 156 261 174 256 156 252 144 244 134 214 136 184 126 166 112 158 134 146 146 139 172Z',
  },
  bob: { back: 'M128 170C120 70 280 70 272 170L278 240Q276 262 250 260H150Q124 262 122 240Z', front: parted },
  fringe: {
    back: 'M128 170C120 70 280 70 272 170L276 262Q274 280 252 278H148Q126 280 124 262Z',
    front: 'M136 180C128 112 160 86 200 86S272 112 264 180L256 148Q200 130 144 148Z',
  },
  long: { back: 'M128 170C118 68 282 68 272 170C276 230 292 280 284 334H116C108 280 124 230 128 170Z', front: parted },
  afro: {
    back: `M200 34a94 90 0 1 0 .1 0Z${curls(200, 124, 84, 22, 0, Math.PI * 2, 17)}`,
    front: `${curls(200, 172, 66, 15, Math.PI * 1.12, Math.PI * 1.88, 8)}`,
  },
  curly: {
    back: curls(200, 160, 70, 28, Math.PI * 0.75, Math.PI * 2.25, 12),
    front: curls(200, 166, 62, 19, Math.PI * 1.08, Math.PI * 1.92, 8),
  },
  bun: {
    back: 'M200 34a34 32 0 1 0 .1 0Z',
    front: 'M137 180C130 112 164 86 200 86S270 112 263 180C258 140 236 122 200 120S142 140 137 180Z',
  },
  tail: { back: 'M250 110C300 96 318 160 300 214 292 240 300 262 286 284 268 250 274 190 244 150Z', front: parted },
  bald: { back: '', front: '' },
} satisfies Record<string, Hair>
