export type Point = readonly [x: number, y: number]

const text = ([x, y]: Point) => `${Math.round(x * 10) / 10} ${Math.round(y * 10) / 10}`
const middle = (a: Point, b: Point): Point => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2]

/** A soft line through points; its first and last stay sharp. */
export const line = (points: readonly Point[]) => {
  let path = `M${text(points[0]!)}`
  for (let index = 1; index < points.length - 2; index++)
    path += `Q${text(points[index]!)} ${text(middle(points[index]!, points[index + 1]!))}`
  return path + `Q${text(points.at(-2)!)} ${text(points.at(-1)!)}`
}

export const closed = (points: readonly Point[]) => line(points) + 'Z'

/** A round shape through points, without any corner. */
export const blob = (points: readonly Point[]) => {
  const start = middle(points.at(-1)!, points[0]!)
  return (
    `M${text(start)}` +
    points
      .map((point, index) => `Q${text(point)} ${text(middle(point, points[(index + 1) % points.length]!))}`)
      .join('') +
    'Z'
  )
}

/** A stroke that narrows from one width to another, for stems and veins. */
export const ribbon = (points: readonly Point[], from: number, to: number) => {
  const left: Point[] = []
  const right: Point[] = []
  points.forEach(([x, y], index) => {
    const before = points[Math.max(0, index - 1)]!
    const after = points[Math.min(points.length - 1, index + 1)]!
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]) || 1
    const half = (from + ((to - from) * index) / (points.length - 1)) / 2 / length
    const [dx, dy] = [(after[1] - before[1]) * half, (after[0] - before[0]) * half]
    left.push([x + dx, y - dy])
    right.unshift([x - dx, y + dy])
  })
  return `${line(left)}L${line(right).slice(1)}Z`
}

export const curve = (from: Point, over: Point, to: Point, steps = 8): Point[] =>
  Array.from({ length: steps + 1 }, (_, index) => {
    const t = index / steps
    const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2]
    return [a * from[0] + b * over[0] + c * to[0], a * from[1] + b * over[1] + c * to[1]]
  })

/** A tiny pointed patch: half the text of a blob, for patterns of thousands. */
export const fleck = (from: Point, left: Point, to: Point, right: Point) =>
  `M${text(from)}Q${text(left)} ${text(to)} ${text(right)} ${text(from)}Z`
