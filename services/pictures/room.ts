/*
 * Draws the setting behind a plant as SVG text: a shaded wall, one faint decoration and a table
 * from `edge` downwards. Chance places the decoration and chooses its kind, and the table is
 * painted afterwards, so it covers whatever reaches below `edge`. The wall's gradient has a fixed
 * id, which allows for one room in a picture.
 */
import type { Chance } from './chance.ts'
import { unfold } from './blade.ts'
import { darker, lighter } from './colour.ts'
import { blob } from './path.ts'
import { lance } from './shapes.ts'

export interface Room {
  wall: string
  table: string
  /**
   * Makes the wall's highlights weaker: the glow lightens it by 0.14 instead of 0.5.
   */
  isDark?: boolean
}

/**
 * The tuple type promises at least one room, so a pick cannot come up empty.
 */
export const rooms: readonly [Room, ...Room[]] = [
  { wall: '#f0e6d6', table: '#dcc3a2' },
  { wall: '#d3dccb', table: '#efe8da' },
  { wall: '#f1d8cd', table: '#e2b9a4' },
  { wall: '#e2e4e3', table: '#cbbfb1' },
  { wall: '#3f5a50', table: '#8a6b52', isDark: true },
  { wall: '#e9d7b8', table: '#f6eee2' },
  { wall: '#bccbc2', table: '#b99f84' },
  { wall: '#ddd8cc', table: '#b98f70' },
  { wall: '#cfd9de', table: '#e6d8c5' },
  { wall: '#4b5a62', table: '#b9a288', isDark: true },
]

/** The shadow of a palm outside the window. */
const frond = (width: number, height: number, chance: Chance) => {
  const [x, y, turn] = [width * chance.between(0.9, 1.05), -height * 0.04, -2.3]
  // Blades sit in pairs at eight places along the rib, except for a single one at the end. Index 5
  // gives 2/7 of the way, on side 1.
  return Array.from({ length: 15 }, (_, index) => {
    const [along, side] = [Math.floor(index / 2) / 7, index % 2 ? 1 : -1]
    // The squared term bends the rib down, by 60 units at its end and just 15 halfway.
    const [atX, atY] = [
      x + Math.sin(turn) * along * width * 0.62,
      y - Math.cos(turn) * along * width * 0.62 + along ** 2 * 60,
    ]
    const blade = unfold(lance, {
      x: atX,
      y: atY,
      size: width * (0.42 - along * 0.2),
      turn: turn + side * (1.05 - along * 0.8),
    })
    // Up one side, over the end of the rib and back down the other side, so that the points run
    // once around the blade.
    const edge = [0.1, 0.3, 0.5, 0.7, 0.9]
    return blob([
      ...edge.map(place => blade.at(1, place, 0.5)),
      blade.rib(1),
      ...edge.toReversed().map(place => blade.at(-1, place, 0.5)),
    ])
  }).join('')
}

const panes = (x: number, width: number, height: number) =>
  [0, 1]
    .flatMap(column =>
      [0, 1].map(row => {
        // Each pane climbs 0.05 of the height over 0.2 of the width. The second column starts 0.22
        // further on and so 0.055 higher, which keeps both columns on one slanting line.
        const [left, top] = [x + column * width * 0.22, height * (0.13 - column * 0.055 + row * 0.265)]
        return `M${left} ${top}l${width * 0.2} ${-height * 0.05}v${height * 0.24}l${-width * 0.2} ${height * 0.05}Z`
      }),
    )
    .join('')

/** Wall and table, with one quiet thing on the wall. */
export const drawRoom = (
  { wall, table, isDark }: Room,
  width: number,
  height: number,
  edge: number,
  chance: Chance,
) => {
  const x = width * chance.between(0.44, 0.56)
  const reach = width * chance.between(0.34, 0.4)
  const glow = `fill="${lighter(wall, isDark ? 0.14 : 0.5)}" fill-opacity=".6"`
  // Functions, so that just the chosen one runs and draws on chance. `window` fills two of the
  // five places in the list and comes up more often.
  const decor = {
    arch: () =>
      `<path d="M${x - reach} ${edge}V${height * 0.1 + reach}a${reach} ${reach} 0 0 1 ${reach * 2} 0V${edge}Z" ${glow}/>`,
    disc: () => `<circle cx="${x}" cy="${height * 0.4}" r="${reach}" ${glow}/>`,
    window: () => `<path d="${panes(x - width * chance.between(0, 0.4), width, height)}" ${glow}/>`,
    frond: () => `<path d="${frond(width, height, chance)}" fill="${darker(wall, 0.5)}" fill-opacity=".09"/>`,
  }[chance.pick(['arch', 'disc', 'window', 'frond', 'window'] as const)]()
  return (
    `<linearGradient id="wall" x2="0" y2="1"><stop stop-color="${lighter(wall, isDark ? 0.05 : 0.2)}"/>` +
    `<stop offset="1" stop-color="${darker(wall, 0.07)}"/></linearGradient>` +
    `<rect width="${width}" height="${edge}" fill="url(#wall)"/>${decor}` +
    `<rect y="${edge}" width="${width}" height="${height - edge}" fill="${table}"/>` +
    `<rect y="${edge}" width="${width}" height="5" fill="${lighter(table, 0.4)}"/>`
  )
}
