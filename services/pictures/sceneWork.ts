/*
 * Two scenes of work at a table, each with one plant from `place` and props drawn by hand. The
 * order of the strings decides what hides what, so a prop moved in the list also moves nearer or
 * farther away. The plant's shadow comes separately, so that things can be painted between it and
 * the plant.
 */
import type { Chance } from './chance.ts'
import { darker, lighter } from './colour.ts'
import { drawPot } from './pot.ts'
import { backdrop, high, place, wide } from './stage.ts'

const desk = (wall: string, table: string) =>
  backdrop(lighter(wall, 0.2), wall) +
  `<rect y="600" width="${wide}" height="${high - 600}" fill="${table}"/>` +
  `<rect y="600" width="${wide}" height="5" fill="${lighter(table, 0.4)}"/>`

/** A plant that waits for the larger pot beside it, soil and trowel at hand. */
export const repotting = (chance: Chance) => {
  // Its id differs from the `plant` used below, which keeps the definitions of the two pots apart.
  const pot = drawPot('empty', 1010, 706, 210, chance)
  const { shadow, plant } = place({ genus: 'philodendron', x: 720, y: 700, scale: 0.66 }, 'plant', chance)
  // The circles have no fill of their own; they take the soil's brown from the group around them.
  const crumbs = Array.from({ length: 26 }, () => {
    const x = chance.between(800, 960)
    return `<circle cx="${x.toFixed(1)}" cy="${chance.between(716, 752).toFixed(1)}" r="${chance.between(2, 5).toFixed(1)}"/>`
  }).join('')
  // With nothing between the pot's back and front, it looks empty. The plant follows, so leaves
  // that reach over cover the pot.
  return (
    desk('#e4e2d2', '#d2b18b') +
    shadow +
    `<ellipse cx="1036" cy="702" rx="130" ry="15" fill="#2b1f18" fill-opacity=".25"/>${pot.back}${pot.front}${plant}` +
    `<g fill="#4a352a"><path d="M800 742q20-34 62-36t70 20q26 14 20 20t-78 8-74-12Z"/>${crumbs}</g>` +
    `<g transform="translate(560 736) rotate(-8)"><path d="M-4 10q70 14 190 0" stroke="#2b1f18" stroke-opacity=".2" stroke-width="12" stroke-linecap="round" fill="none"/>` +
    `<path d="M0 0h74" stroke="#b5764c" stroke-width="18" stroke-linecap="round"/>` +
    `<path d="M78 0h34" stroke="#8b969a" stroke-width="7"/>` +
    `<path d="M108-15q50-8 84 15-34 23-84 15-8-15 0-30Z" fill="#aab5b8"/>` +
    `<path d="M112 0h66" stroke="#8b969a" stroke-width="3"/></g>`
  )
}

/** A plant half out of its box, on paper wool. */
export const packing = (chance: Chance) => {
  const { shadow, plant } = place({ genus: 'anthurium', x: 820, y: 690, scale: 0.64 }, 'plant', chance)
  const card = '#cda06f'
  // Short curls that start between 520 and 556, around the box's upper edge at 540. A minus is
  // written before the second number, so its range must stay positive.
  const wool = Array.from({ length: 46 }, () => {
    const x = chance.between(640, 990)
    return `M${x.toFixed(0)} ${chance.between(520, 556).toFixed(0)}q${chance.between(-30, 30).toFixed(0)}-${chance.between(18, 46).toFixed(0)} ${chance.between(16, 60).toFixed(0)}-2`
  }).join('')
  // The dark inside of the box comes before the plant, wool and card after it. The plant stands at
  // 690 and the card covers 540 to 744, so its foot disappears and it seems to stand in the box.
  return (
    desk('#ead9cc', '#f3e8da') +
    shadow +
    `<ellipse cx="850" cy="744" rx="270" ry="18" fill="#2b1f18" fill-opacity=".2"/>` +
    `<path d="M620 530l30-46h340l30 46Z" fill="${darker(card, 0.4)}"/>${plant}` +
    `<path d="${wool}" fill="none" stroke="#f4ead8" stroke-width="6" stroke-linecap="round"/>` +
    `<path d="M620 540h400v204H620Z" fill="${card}"/>` +
    `<path d="M620 540h400v34H620Z" fill="${darker(card, 0.35)}" fill-opacity=".25"/>` +
    `<path d="M620 540l-74 52 14 24 60-40ZM1020 540l74 52-14 24-60-40Z" fill="${lighter(card, 0.18)}"/>` +
    `<path d="M620 540h400l24 62H596Z" fill="${lighter(card, 0.12)}"/>` +
    `<path d="M792 602h56v142h-56Z" fill="${lighter(card, 0.4)}" fill-opacity=".6"/>` +
    `<path d="M930 700q-4-40 30-50 6 40-30 50ZM926 704q-30-2-34-30 30 0 34 30Z" fill="#5d7f5c"/>`
  )
}
