import { darker, lighter } from './colour.ts'
import type { Leaf } from './leaf.ts'
import { closed, ribbon } from './path.ts'
import type { Point } from './path.ts'

/** A leaf or a flower with what carries it. */
export interface Sprig {
  stem: string
  leaf?: Leaf
  flower?: string
  /** Hangs in front of the pot. */
  isOverPot?: boolean
}

/** The soil from which stems rise. */
export interface Bed {
  x: number
  y: number
  width: number
}

export const drawStem = (points: readonly Point[], colour: string, from: number, to: number) =>
  `<path d="${ribbon(points, from, to)}" fill="${darker(colour, 0.12)}"/>` +
  `<path d="${ribbon(
    points.map(([x, y]) => [x - from * 0.14, y] as const),
    from * 0.3,
    to * 0.3,
  )}" fill="${lighter(colour, 0.3)}"/>`

const fall = [8, 16] as const

/** The shadows of the leaves above, cut to the box of this one: drawing them whole takes twice as long. */
const shadowsOn = ({ box: [left, top, right, bottom] }: Leaf, above: readonly Sprig[]) =>
  above
    .flatMap(({ leaf }) => {
      if (!leaf) return []
      const [x, y] = fall
      const isApart =
        leaf.box[0] + x > right || leaf.box[2] + x < left || leaf.box[1] + y > bottom || leaf.box[3] + y < top
      const within = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value))
      return isApart
        ? []
        : [closed(leaf.rim.map(point => [within(point[0] + x, left, right), within(point[1] + y, top, bottom)]))]
    })
    .join('')

/** Draws sprigs from back to front; each leaf catches the shadows of those before it. */
export const drawSprigs = (sprigs: readonly Sprig[], id: string) => {
  const drawn = { behind: '', before: '' }
  sprigs.forEach(({ leaf, stem, flower = '', isOverPot }, index) => {
    const blade = leaf?.paint(`${id}-${index}`, shadowsOn(leaf, sprigs.slice(index + 1))) ?? ''
    drawn[isOverPot ? 'before' : 'behind'] += stem + blade + flower
  })
  return drawn
}
