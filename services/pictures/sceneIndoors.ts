/*
 * Three indoor scenes, each built as one string from back to front: a backdrop in shades of a
 * random wall colour, the furniture, then the plants through `placeAll`. The y of a plant has to
 * suit the surface drawn for it, so boards, tables and plants must be moved together.
 */
import type { Chance } from './chance.ts'
import { darker, lighter } from './colour.ts'
import { backdrop, board, high, placeAll, wide } from './stage.ts'

const walls = ['#efe4d3', '#d6decf', '#efd9cd', '#dfe3e2', '#cfdadd'] as const

/** Two boards with small pots, the upper one with a plant that trails. */
export const shelf = (genus: string, chance: Chance) => {
  const wall = chance.pick(walls)
  // The shadow comes first, a little right of and below the board that covers its upper part. The
  // board runs from `from` to the right edge. Plants on it use the same `y` as the plank, 330 or
  // 690.
  const plank = (y: number, from: number) =>
    `<path d="M${from + 8} ${y + 20}H${wide}v26H${from + 34}Z" fill="#17302c" fill-opacity=".1"/>${board(from, y - 4, wide - from, 24, '#b98f66', '#d9b78f')}`
  return (
    backdrop(lighter(wall, 0.25), darker(wall, 0.05)) +
    `<path d="M470 60l210-50v330l-210 50ZM700 5l210-50v330l-210 50Z" fill="${lighter(wall, 0.55)}" fill-opacity=".6"/>` +
    plank(330, 470) +
    plank(690, 400) +
    placeAll(
      [
        { genus: 'philodendron', x: 520, y: 690, scale: 0.32 },
        { genus: 'syngonium', x: 1085, y: 690, scale: 0.36 },
        { genus, x: 760, y: 330, scale: 0.56 },
        { genus: 'alocasia', x: 1060, y: 330, scale: 0.3 },
      ],
      chance,
    )
  )
}

/** Plants on a sill in the morning. */
export const window = (chance: Chance) => {
  const wall = chance.pick(walls)
  const frame = '#fbf6ec'
  // The hills belong to the lower row: y 318 gives them an opacity of 0.75, y 40 gives 0. Their
  // outline is 120 + 95 = 215 wide, just like the pane. The fill needs the `sky` gradient that the
  // scene defines.
  const pane = (x: number, y: number) =>
    `<rect x="${x}" y="${y}" width="215" height="262" fill="url(#sky)"/>` +
    `<path d="M${x} ${y + 262}v-70q60-46 120-16t95-20v106Z" fill="#a9c2ab" fill-opacity="${y > 200 ? 0.75 : 0}"/>`
  // Columns 224.5 apart leave bars of 9.5 between panes 215 wide, and the frame shows 22 at the
  // left and right.
  return (
    backdrop(lighter(wall, 0.2), darker(wall, 0.06)) +
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#cfe2e6"/><stop offset="1" stop-color="#fbeed6"/>` +
    `</linearGradient>` +
    `<rect x="448" y="20" width="708" height="584" rx="6" fill="${frame}"/>` +
    [470, 694.5, 919].flatMap(x => [40, 318].map(y => pane(x, y))).join('') +
    `<rect y="640" x="400" width="800" height="40" fill="#17302c" fill-opacity=".08"/>${board(410, 600, 790, 44, '#f1e7d8', '#fffaf0')}` +
    placeAll(
      [
        { genus: 'anthurium', x: 570, y: 618, scale: 0.4 },
        { genus: 'monstera', x: 840, y: 620, scale: 0.6 },
        { genus: 'philodendron', x: 1070, y: 622, scale: 0.38 },
      ],
      chance,
    )
  )
}

/** Three of a kind on a table. */
export const trio = (genus: string, chance: Chance) => {
  const wall = chance.pick(walls)
  // Taken from the wall, so the two match for whichever colour is picked.
  const table = darker(wall, 0.12)
  // The side plants stand lower than the large one, at 728 and 736 against 712, and so seem
  // nearer.
  return (
    backdrop(lighter(wall, 0.2), wall) +
    `<circle cx="830" cy="330" r="300" fill="${lighter(wall, 0.5)}" fill-opacity=".55"/>` +
    `<rect y="650" width="${wide}" height="${high - 650}" fill="${table}"/>` +
    `<rect y="650" width="${wide}" height="5" fill="${lighter(table, 0.4)}"/>` +
    placeAll(
      [
        { genus, x: 850, y: 712, scale: 0.7 },
        { genus, x: 560, y: 728, scale: 0.4 },
        { genus, x: 1090, y: 736, scale: 0.42 },
      ],
      chance,
    )
  )
}
