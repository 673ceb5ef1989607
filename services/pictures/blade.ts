import type { Point } from './path.ts'
import type { Shape } from './shapes.ts'

/** How a leaf is held: `turn` is the way its tip points, clockwise from up; the other angles lean and curl it in depth. */
export interface Pose {
  x: number
  y: number
  size: number
  turn: number
  roll?: number
  tilt?: number
  curl?: number
  sweep?: number
}

export type Side = -1 | 1

/** The surface of one leaf on the picture. `along` runs over the margin from stalk to tip, `out` from midrib to margin. */
export interface Blade {
  at: (side: Side, along: number, out: number) => Point
  /** A point of the midrib, 0 at the stalk and 1 at the tip. */
  rib: (height: number) => Point
  /** 0 in deep shade to 1 in full light. */
  light: (side: Side) => number
}

const fineness = 48
const margins = new WeakMap<Shape, readonly Point[]>()

/** The margin as evenly spaced points, so that veins and splits spread evenly too. */
const evenMargin = (shape: Shape) => {
  const known = margins.get(shape)
  if (known) return known
  const at = (index: number) => shape.margin[Math.min(shape.margin.length - 1, Math.max(0, index))]!
  const fine: Point[] = []
  for (let index = 0; index < shape.margin.length - 1; index++)
    for (let step = 0; step < 12; step++) {
      const t = step / 12
      const [a, b, c, d] = [at(index - 1), at(index), at(index + 1), at(index + 2)]
      const spline = (axis: 0 | 1) =>
        b[axis] +
        (t / 2) *
          (c[axis] -
            a[axis] +
            t * (2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis] + t * (3 * (b[axis] - c[axis]) + d[axis] - a[axis])))
      fine.push([spline(0), spline(1)])
    }
  fine.push(at(Infinity))
  const lengths = [0]
  for (let index = 1; index < fine.length; index++)
    lengths.push(
      lengths[index - 1]! + Math.hypot(fine[index]![0] - fine[index - 1]![0], fine[index]![1] - fine[index - 1]![1]),
    )
  let from = 0
  const even = Array.from({ length: fineness + 1 }, (_, step): Point => {
    const goal = (lengths.at(-1)! * step) / fineness
    while (from < fine.length - 2 && lengths[from + 1]! < goal) from++
    const share = (goal - lengths[from]!) / (lengths[from + 1]! - lengths[from]!)
    const [a, b] = [fine[from]!, fine[from + 1]!]
    return [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share]
  })
  margins.set(shape, even)
  return even
}

const towardsLight = [-0.5, 0.55, 0.67] as const

export const unfold = (shape: Shape, { x, y, size, turn, roll = 0, tilt = 0, curl = 0.5, sweep = 0 }: Pose): Blade => {
  const margin = evenMargin(shape)
  const [sinTurn, cosTurn, sinRoll, cosRoll, sinTilt, cosTilt] = [turn, roll, tilt].flatMap(angle => [
    Math.sin(angle),
    Math.cos(angle),
  ]) as [number, number, number, number, number, number]

  /** From the flat leaf to the held one: bent over its length, folded along its midrib, then turned. */
  const hold = (flatX: number, flatY: number) => {
    const bend = curl * flatY
    const long = curl ? Math.sin(bend) / curl : flatY
    const back = (curl ? (Math.cos(bend) - 1) / curl : 0) + Math.abs(flatX) * 0.35
    const wide = flatX + sweep * flatY * flatY
    const rolledX = wide * cosRoll + back * sinRoll
    const rolledZ = back * cosRoll - wide * sinRoll
    const tiltedY = long * cosTilt + rolledZ * sinTilt
    const tiltedZ = rolledZ * cosTilt - long * sinTilt
    return [rolledX * cosTurn + tiltedY * sinTurn, tiltedY * cosTurn - rolledX * sinTurn, tiltedZ] as const
  }

  const onPicture = (flatX: number, flatY: number): Point => {
    const [heldX, heldY] = hold(flatX, flatY)
    return [x + heldX * size, y - heldY * size]
  }

  const at = (side: Side, along: number, out: number): Point => {
    const place = Math.min(1, Math.max(0, along)) * fineness
    const step = Math.min(fineness - 1, Math.floor(place))
    const [a, b] = [margin[step]!, margin[step + 1]!]
    const edgeX = a[0] + (b[0] - a[0]) * (place - step)
    const edgeY = a[1] + (b[1] - a[1]) * (place - step)
    const root = Math.max(0, (edgeY - shape.climb) / (1 - shape.climb))
    const bulge = shape.scallop ? 1 + shape.scallop * out * Math.cos(along * shape.veins * 2 * Math.PI + Math.PI) : 1
    const far = out * bulge
    // Side veins leave the midrib nearly square and then climb.
    const height = root + (edgeY - root) * (0.7 * far + 0.3 * far * far)
    return onPicture(side * edgeX * far * (1.08 - 0.08 * far), height)
  }

  const light = (side: Side) => {
    const [o, u, v] = [hold(side * 0.2, 0.4), hold(side * 0.2 + 0.05, 0.4), hold(side * 0.2, 0.45)]
    const a = [u[0] - o[0], u[1] - o[1], u[2] - o[2]] as const
    const b = [v[0] - o[0], v[1] - o[1], v[2] - o[2]] as const
    const normal = [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]] as const
    const length = Math.hypot(...normal) || 1
    const facing = normal.reduce((sum, part, axis) => sum + part * towardsLight[axis]!, 0) / length
    return Math.min(1, Math.max(0, facing))
  }

  return { at, rib: height => onPicture(0, height), light }
}
