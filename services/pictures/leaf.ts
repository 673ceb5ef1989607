/*
 * Turns a shape, a skin and a pose into a leaf that can be painted as SVG. Places on the leaf are
 * given as a share of the way from base to tip and a share of the way from midrib to margin, and
 * the unfolded blade turns them into points on the picture. Drawing happens in two stages:
 * drawLeaf fixes the outline, the box and the random patches at once, while paint writes the SVG
 * later, when the shadows of other leaves are known. Since paint draws nothing from chance,
 * calling it late or twice changes no other random choice.
 */
import type { Blade, Pose, Side } from './blade.ts'
import { unfold } from './blade.ts'
import type { Chance } from './chance.ts'
import { darker, lighter } from './colour.ts'
import { pattern } from './pattern.ts'
import type { Variegation } from './pattern.ts'
import { blob, closed, line, ribbon } from './path.ts'
import type { Point } from './path.ts'
import type { Shape } from './shapes.ts'

export interface Skin {
  colour: string
  vein: string
  /** Width of the midrib in leaf lengths. */
  veinWidth: number
  /** How strongly the panels between the veins catch the light, 0 to 1. */
  sheen: number
  /**
   * Without it the leaf has one colour on each half, and drawLeaf takes nothing from chance.
   */
  variegation?: Variegation
}

export interface Leaf {
  pose: Pose
  /**
   * Path text with the holes as subpaths of their own, so it must be filled by the even-odd rule.
   */
  outline: string
  /**
   * The margin as one ring, from the base up the left side and down the right, slits included but
   * holes left out.
   */
  rim: readonly Point[]
  /** Left, top, right and bottom. */
  box: readonly [number, number, number, number]
  /** The leaf, given the outlines of the shadows that fall on it. */
  paint: (id: string, shadows: string) => string
}

const sides = [-1, 1] as const

/** The middle of each panel between two side veins, as a place on the margin. */
const panels = (shape: Shape) => Array.from({ length: shape.veins - 1 }, (_, index) => (index + 1) / shape.veins)

/** One side of a slit from the margin inwards: how wide, how far out. */
const slit = [
  [0.7, 1],
  [0.66, 0.96],
  [0.8, 0.75],
  [1, 0.4],
  [1, 0.1],
] as const

/**
 * Walks one margin from base to tip and turns into each slit on the way. The step counter runs on
 * across the slits, so the points stay in order and the outline does not cross itself there.
 */
const edge = (shape: Shape, blade: Blade, side: Side, steps: number) => {
  const points: Point[] = []
  const { splits } = shape
  let step = 0
  for (const place of splits ? panels(shape).filter(place => place > splits.from && place < splits.to) : []) {
    const { depth, width } = splits!
    for (; step / steps < place - width; step++) points.push(blade.at(side, step / steps, 1))
    // Share 1 is the margin and 0 the bottom of the slit. The single point at -0.08 rounds the
    // bottom by going a little deeper: at depth 0.4 it lies at 0.352.
    const into = (across: number, share: number) => blade.at(side, place + across * width, depth + (1 - depth) * share)
    points.push(...slit.map(([across, share]) => into(-across, share)), into(0, -0.08))
    // Back out along the other side, so the same list is followed from the inside to the margin.
    points.push(...slit.map(([across, share]) => into(across, share)).toReversed())
    // Drops the margin points that would bridge the opening. With 32 steps, a slit at 0.5 and a
    // width of 0.04, points 15 to 17 are left out and the walk resumes at 18.
    while (step / steps <= place + width) step++
  }
  for (; step <= steps; step++) points.push(blade.at(side, step / steps, 1))
  return points
}

/**
 * A ring of eight points in the inner part of a panel, between 0.22 and 0.38 of the way to the
 * margin.
 */
const hole = (blade: Blade, side: Side, place: number) =>
  blob(
    [
      [-1, 0],
      [-0.8, 0.8],
      [0, 1],
      [0.8, 0.8],
      [1, 0],
      [0.8, -0.8],
      [0, -1],
      [-0.8, -0.8],
    ].map(([across, out]) => blade.at(side, place + across! * 0.028, 0.3 + out! * 0.08)),
  )

/**
 * Veins start half a step from the base: with 8 veins each side gets 7, from 0.0625 to 0.8125. The
 * places from panels lie midway between them, so slits and holes open between veins and not on
 * them.
 */
const veinsOf = (shape: Shape, blade: Blade, width: number) =>
  sides.flatMap(side =>
    // The last panel is too narrow for a vein.
    Array.from({ length: shape.veins - 1 }, (_, index) =>
      ribbon(
        [0, 0.3, 0.65, 0.95].map(out => blade.at(side, (index + 0.5) / shape.veins, out)),
        width,
        0.4,
      ),
    ),
  )

/** The net between the side veins, seen only from close by. */
const netOf = (shape: Shape, blade: Blade) =>
  sides.flatMap(side =>
    Array.from({ length: (shape.veins - 1) * 8 }, (_, index) => {
      // Eight strands for each vein: four starting points at 0.16, 0.35, 0.54 and 0.73 of the way
      // out, each used twice.
      const [place, out] = [(Math.floor(index / 8) + 0.5) / shape.veins, 0.16 + (index % 4) * 0.19]
      // The first four strands lean towards the tip and the other four towards the base. Each
      // covers half a panel, so strands of neighbouring veins meet in the middle.
      const reach = (index % 8 < 4 ? 1 : -1) / shape.veins
      return ribbon(
        [0, 0.25, 0.5].map(across => blade.at(side, place + across * reach, out + across * 0.3)),
        2.6,
        0.8,
      )
    }),
  )

/** The leaf rises beside each vein and catches the light there. */
const sheenOf = (shape: Shape, blade: Blade) =>
  sides.flatMap(side =>
    Array.from({ length: shape.veins }, (_, index) => {
      const place = (index + 0.5) / shape.veins
      const reach = 0.5 / shape.veins
      // The first point is repeated at the end because closed keeps only the first and last points
      // sharp.
      const ridge = [
        [0, 0.04],
        [0, 0.5],
        [0, 0.93],
        [0.6, 0.7],
        [0.6, 0.3],
        [0, 0.04],
      ] as const
      return closed(ridge.map(([across, out]) => blade.at(side, place + across * reach, out)))
    }),
  )

export const drawLeaf = (shape: Shape, skin: Skin, pose: Pose, chance: Chance): Leaf => {
  const blade = unfold(shape, pose)
  // Small leaves get by with fewer margin points, which keeps the SVG short.
  const steps = pose.size > 180 ? 32 : 18
  const [left, right] = [edge(shape, blade, -1, steps), edge(shape, blade, 1, steps)]
  const spine = Array.from({ length: 9 }, (_, index) => blade.rib(index / 8))
  const holes = shape.holes
    ? sides.flatMap(side =>
        panels(shape)
          .filter(place => place > 0.3 && place < 0.75)
          .map(place => hole(blade, side, place)),
      )
    : []
  // Cutting off the leading M joins the right side to the left one as a single outline. The holes
  // follow as separate subpaths.
  const outline = `${line(left)}L${line(right.toReversed()).slice(1)}Z${holes.join('')}`
  // Painted over a leaf already filled with the left colour, so no gap can show along the midrib.
  const rightHalf = `${line(right)}L${line(spine.toReversed()).slice(1)}Z`
  const patches = skin.variegation ? pattern(blade, skin.variegation, chance) : []

  const lit = (colour: string, side: Side, depth = 1) => {
    // A light of 0.6 leaves the colour as it is: 0.8 lightens it by 0.12, and 0.4 darkens it by
    // 0.16. A smaller depth weakens both, as for the patches.
    const light = (blade.light(side) - 0.6) * depth
    return light > 0 ? lighter(colour, light * 0.6) : darker(colour, -light * 0.8)
  }
  const [tipX, tipY] = blade.rib(1)
  const fade = (id: string, colour: string) =>
    `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${pose.x | 0}" y1="${pose.y | 0}" x2="${tipX | 0}" y2="${tipY | 0}">` +
    `<stop stop-color="${darker(colour, 0.25)}"/><stop offset=".6" stop-color="${colour}"/>` +
    `<stop offset="1" stop-color="${lighter(colour, 0.1)}"/></linearGradient>`

  const rim = [...left, ...right.toReversed()]
  const [xs, ys] = [rim.map(point => point[0]), rim.map(point => point[1])]
  return {
    pose,
    outline,
    rim,
    box: [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)],
    // The id must be unique within the whole picture, since the gradients and the clip are found
    // by it. The clip cuts off patches that reach past the margin, and the shadows come last so
    // that they also darken veins and patches.
    paint: (id, shadows) =>
      `${fade(`${id}l`, lit(skin.colour, -1))}${fade(`${id}r`, lit(skin.colour, 1))}` +
      `<clipPath id="${id}c"><path d="${outline}" clip-rule="evenodd"/></clipPath>` +
      `<path d="${outline}" fill="url(#${id}l)" fill-rule="evenodd"/><g clip-path="url(#${id}c)">` +
      `<path d="${rightHalf}" fill="url(#${id}r)"/>` +
      patches
        .map((path, half) => `<path d="${path}" fill="${lit(skin.variegation!.colour, half ? 1 : -1, 0.4)}"/>`)
        .join('') +
      `<path d="${sheenOf(shape, blade).join('')}" fill="${lighter(skin.colour, 0.45)}" fill-opacity="${skin.sheen}"/>` +
      (pose.size > 450 ? `<path d="${netOf(shape, blade).join('')}" fill="${skin.vein}" fill-opacity=".3"/>` : '') +
      `<path d="${veinsOf(shape, blade, pose.size * skin.veinWidth * 0.55).join('')}${ribbon(spine, pose.size * skin.veinWidth, 0.6)}" fill="${skin.vein}"/>` +
      `<path d="${shadows}" fill="${darker(skin.colour, 0.6)}" fill-opacity=".46"/></g>`,
  }
}
