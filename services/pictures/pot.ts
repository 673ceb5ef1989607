/*
 * Draws one pot as SVG text, in two layers between which a caller can put stems. Chance chooses
 * ware, colour and height; the measures then travel as one Frame to helpers that return markup and
 * keep no state. Terracotta brings its own outline, while the other wares share one, with a
 * surface drawing cut to it by a clip path. The front is filled with a gradient that the back
 * defines, so both layers must end up in the same picture, under an id that no other pot there
 * uses.
 */
import type { Chance } from './chance.ts'
import { darker, lighter, mix } from './colour.ts'

const wares = ['terracotta', 'glazed', 'stone', 'basket'] as const

export interface Pot {
  /** What lies behind the stems: the inside of the rim and the soil. */
  back: string
  /**
   * Goes on top of the stems, so that they seem to rise from inside the rim.
   */
  front: string
  /** Middle of the soil, where stems begin. */
  x: number
  /**
   * The rim's height, smaller than the pot's bottom because y grows downwards.
   */
  y: number
  /**
   * Measured at the rim; a round body bulges past it.
   */
  width: number
}

/** Half of the width, top and bottom of a pot. */
interface Frame {
  x: number
  half: number
  y: number
  bottom: number
}

/**
 * Keyed by ware: a new ware needs its colours here and a surface in `drawPot`.
 */
const colours = {
  terracotta: ['#c8724c', '#b9623f', '#d28a63', '#c9805d'],
  glazed: ['#ece5d7', '#7f9b86', '#3f6178', '#c98f4e', '#d9a79a', '#4a5254', '#a9bcc0', '#e4d3b8', '#8f5f54'],
  stone: ['#b9b4aa', '#d8d2c6', '#8d8f8c', '#c4b8a8', '#e6dccb'],
  basket: ['#d3ad74', '#c19a63', '#dcbf8f'],
} as const

/** A body of revolution; `belly` and `foot` are half widths. */
const body = ({ x, half, y, bottom }: Frame, belly: number, foot: number) => {
  // The base curve starts and ends 0.6 of `flat` above the bottom and is pulled towards a point
  // `flat` below it, so its middle lies 0.2 of `flat` under `bottom`. A foot of 86 gives a `flat`
  // of about 11 and an overhang of about 2.
  const [flat, tall] = [foot * 0.13, bottom - y]
  const [high, low, corner] = [y + tall * 0.35, y + tall * 0.72, foot * 0.9]
  return (
    `M${x - half} ${y}C${x - belly} ${high} ${x - belly} ${low} ${x - foot} ${bottom - flat * 1.6}Q${x - foot * 0.98} ${bottom - flat * 0.8} ${x - corner} ${bottom - flat * 0.6}` +
    `Q${x} ${bottom + flat} ${x + corner} ${bottom - flat * 0.6}Q${x + foot * 0.98} ${bottom - flat * 0.8} ${x + foot} ${bottom - flat * 1.6}` +
    `C${x + belly} ${low} ${x + belly} ${high} ${x + half} ${y}Q${x} ${y + half * 0.32} ${x - half} ${y}Z`
  )
}

/**
 * Surfaces may spill over the outline, because it cuts them off here. The suffix keeps this id
 * apart from the gradient's.
 */
const clipped = (id: string, shape: string, drawing: string) =>
  `<clipPath id="${id}-body"><path d="${shape}"/></clipPath><g clip-path="url(#${id}-body)">${drawing}</g>`

const terracotta = ({ x, half, y, bottom }: Frame, fill: string, colour: string) => {
  // From y 700 to bottom 900 the rim is 40 high and ends at 740. The body begins at 732, under the
  // rim, so no gap shows; the rim is therefore drawn last, over body and shadow.
  const rim = (bottom - y) * 0.2
  const [neck, low] = [half * 0.9, y + rim]
  return (
    `<path d="${body({ x, half: neck, y: low - rim * 0.2, bottom }, half * 0.84, half * 0.66)}" fill="${fill}"/>` +
    `<path d="M${x - neck} ${low}Q${x} ${low + half * 0.34} ${x + neck} ${low}v${rim * 0.3}Q${x} ${low + rim * 0.3 + half * 0.34} ${x - neck} ${low + rim * 0.3}Z" fill="${darker(colour, 0.5)}" fill-opacity=".35"/>` +
    `<path d="M${x - half} ${y}Q${x} ${y + half * 0.32} ${x + half} ${y}l${-half * 0.05} ${rim}Q${x} ${low + half * 0.34} ${x - half * 0.95} ${low}Z" fill="${fill}"/>`
  )
}

/** Strands that go over and under, row by row. */
const weave = ({ x, half, y, bottom }: Frame, colour: string) => {
  const rows = 11
  const step = (bottom - y) / rows
  const strands: [string, string] = ['', '']
  // Twelve rows over eleven steps: the last one lies below the bottom and is clipped, which leaves
  // no bare edge there.
  for (let row = 0; row <= rows; row++)
    for (let strand = -5; strand <= 5; strand++) {
      // An angle around the pot, with odd rows moved by half a strand. Its sine crowds strands
      // towards the sides and its cosine shortens them there, as on a real curve.
      const turn = (strand + (row % 2) / 2) * 0.29
      const flat = Math.cos(turn) * half * 0.2
      const sag = Math.cos(turn) * half * 0.18
      const from = x + Math.sin(turn) * half * 1.12 - flat
      // Neighbours along a row and down a column alternate between the two tints. A negative odd
      // number gives -1, which is truthy too, so strands left of the middle follow the same
      // pattern.
      strands[(strand + row) % 2 ? 0 : 1] +=
        `M${from.toFixed(1)} ${(y + (row + 0.5) * step + sag).toFixed(1)}q${flat.toFixed(1)} ${(-step * 0.5).toFixed(1)} ${(flat * 2).toFixed(1)} 0`
    }
  const draw = (path: string, tint: string) =>
    `<path d="${path}" fill="none" stroke="${tint}" stroke-opacity=".62" stroke-width="${(step * 0.62).toFixed(1)}" stroke-linecap="round"/>`
  return `<rect x="${x - half * 1.3}" y="${y}" width="${half * 2.6}" height="${bottom - y + 20}" fill="${darker(colour, 0.5)}" fill-opacity=".5"/>${draw(strands[0], lighter(colour, 0.12))}${draw(strands[1], lighter(colour, 0.34))}`
}

const flecks = ({ x, half, y, bottom }: Frame, colour: string, chance: Chance) => {
  const paths: [string, string] = ['', '']
  for (let index = 0; index < 44; index++) {
    // Steps of 0.618 scatter the flecks without clumps. The result stays from -0.95 to 0.95,
    // inside what `asin` accepts; beyond 1 it would be NaN and spoil the path. Index 0 gives
    // -0.95, where the cosine narrows a fleck to about 0.31 of its size.
    const turn = Math.asin(((index * 0.618) % 1) * 1.9 - 0.95)
    const size = chance.between(2, 6.5)
    const down = (index / 44 + chance.between(0, 0.05)) * (bottom - y) * 0.86
    const flat = size * Math.cos(turn)
    // Every third fleck is dark, 15 of the 44; the rest are light.
    paths[index % 3 ? 1 : 0] +=
      `M${(x + Math.sin(turn) * half * 0.95).toFixed(1)} ${(y + half * 0.2 * Math.cos(turn) + down).toFixed(1)}l${flat.toFixed(1)} ${(-size * 0.4).toFixed(1)} ${(flat * 0.5).toFixed(1)} ${size.toFixed(1)} ${(-flat * 1.2).toFixed(1)} ${(size * 0.4).toFixed(1)}Z`
  }
  return (
    `<path d="${paths[0]}" fill="${mix(colour, '#6b4a3a', 0.6)}" fill-opacity=".55"/>` +
    `<path d="${paths[1]}" fill="${lighter(colour, 0.6)}" fill-opacity=".8"/>`
  )
}

const glaze = ({ x, half, y, bottom }: Frame, colour: string, chance: Chance) => {
  const dip = y + (bottom - y) * chance.between(0.42, 0.62)
  const band = chance.pick(['', 'V', 'band'] as const)
  const wide = half * 1.3
  const edge = `M${x - wide} ${dip}Q${x} ${dip + half * 0.42} ${x + wide} ${dip}`
  // `V` fills everything below the edge, past the bottom. The strip returns along the same curve
  // moved down by 0.2 of `half`: with a half of 100 the control points lie 42 and 62 below `dip`.
  const end =
    band === 'V'
      ? `V${bottom + 20}H${x - wide}Z`
      : `v${half * 0.2}Q${x} ${dip + half * 0.62} ${x - wide} ${dip + half * 0.2}Z`
  // An empty `band` is falsy and adds an empty string, so such a pot gets just the streak of
  // light.
  return (
    (band && `<path d="${edge}${end}" fill="${mix(colour, '#efe4d0', 0.8)}" fill-opacity=".55"/>`) +
    `<path d="M${x - half * 0.74} ${y + (bottom - y) * 0.26}q${-half * 0.1} ${(bottom - y) * 0.24} ${half * 0.05} ${(bottom - y) * 0.42}" fill="none" stroke="#fff" stroke-width="${half * 0.06}" stroke-linecap="round" stroke-opacity=".4"/>`
  )
}

export const drawPot = (id: string, x: number, bottom: number, width: number, chance: Chance): Pot => {
  const ware = chance.pick(wares)
  const colour = chance.pick(colours[ware])
  const half = width / 2
  // The height is 0.8 to 1 times the width: bottom 930, width 240 and a factor of 0.9 give 714.
  const y = Math.round(bottom - width * chance.between(0.8, 1))
  const frame = { x, half, y, bottom }
  const fill = `url(#${id})`
  const gloss = ware === 'glazed' ? 0.3 : 0.16
  // Light falls from the left, so the body darkens to the right.
  const round =
    `<linearGradient id="${id}"><stop stop-color="${darker(colour, 0.08)}"/>` +
    `<stop offset=".28" stop-color="${lighter(colour, gloss)}"/>` +
    `<stop offset=".6" stop-color="${colour}"/><stop offset="1" stop-color="${darker(colour, 0.34)}"/></linearGradient>`
  // The ellipse reaches 0.16 of `half` below `y`, exactly where the middle of the body's upper
  // curve lies, so mouth and front meet without a seam.
  const mouth =
    `<ellipse cx="${x}" cy="${y}" rx="${half}" ry="${half * 0.16}" fill="${darker(colour, 0.3)}"/>` +
    `<ellipse cx="${x}" cy="${y + half * 0.03}" rx="${half * 0.93}" ry="${half * 0.12}" fill="#3a2c25"/>`
  const drawBody = () => {
    if (ware === 'terracotta') return terracotta(frame, fill, colour)
    // Stone stays straight, and the short circuit then asks chance for nothing.
    const isRound = ware !== 'stone' && chance.is(0.55)
    const shape = isRound ? body(frame, half * 1.2, half * 0.64) : body(frame, half, half * 0.86)
    // `weave` takes no chance and ignores the third argument.
    const surface = { glazed: glaze, stone: flecks, basket: weave }[ware](frame, colour, chance)
    const lip = `<path d="M${x - half} ${y}Q${x} ${y + half * 0.32} ${x + half} ${y}" fill="none" stroke="${lighter(colour, 0.35)}" stroke-width="${half * 0.05}" stroke-linecap="round"/>`
    return `<path d="${shape}" fill="${fill}"/>${clipped(id, shape, surface)}${lip}`
  }
  return { back: round + mouth, front: drawBody(), x, y, width }
}
