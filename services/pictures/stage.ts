import type { Chance } from './chance.ts'
import { drawPotted } from './potted.ts'

/** Scenes are wide; their left third stays quiet, for words. */
export const [wide, high] = [1200, 800]

interface Spot {
  genus: string
  /** Middle of the foot of the pot. */
  x: number
  y: number
  scale: number
}

/** Stands a potted plant somewhere, with its shadow on the wall behind it. */
export const place = ({ genus, x, y, scale }: Spot, id: string, chance: Chance) => {
  const { pot, bottom, silhouette, drawing } = drawPotted(genus, id, chance)
  const move = (right: number, down: number) =>
    `transform="translate(${Math.round(x - 400 * scale + right)} ${Math.round(y - bottom * scale + down)}) scale(${scale})"`
  return {
    shadow: `<path d="${silhouette}" ${move(34, 20)} fill="#17302c" fill-opacity=".1"/>`,
    plant: `<g ${move(0, 0)}><ellipse cx="${pot.x + 26}" cy="${bottom - 5}" rx="${pot.width * 0.6}" ry="16" fill="#2b1f18" fill-opacity=".25"/>${drawing}</g>`,
  }
}

/** Shadows first, so that none falls on a neighbour. */
export const placeAll = (spots: readonly Spot[], chance: Chance) => {
  const placed = spots.map((spot, index) => place(spot, `plant${index}`, chance))
  return placed.map(({ shadow }) => shadow).join('') + placed.map(({ plant }) => plant).join('')
}

export const backdrop = (top: string, bottom: string) =>
  `<linearGradient id="backdrop" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/>` +
  `</linearGradient>` +
  `<rect width="${wide}" height="${high}" fill="url(#backdrop)"/>`

export const board = (x: number, y: number, width: number, thick: number, colour: string, edge: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${thick}" rx="3" fill="${colour}"/>` +
  `<rect x="${x}" y="${y}" width="${width}" height="6" rx="3" fill="${edge}"/>`
