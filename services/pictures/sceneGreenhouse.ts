/*
 * Paints a greenhouse from back to front: backdrop, trees, glazing bars, beams of light, bench and
 * finally four plants. Trees and bars end at 640, behind the board that starts at 628, so their
 * feet stay hidden.
 */
import type { Chance } from './chance.ts'
import { board, backdrop, high, placeAll, wide } from './stage.ts'

/** A bench under glass; trees show faintly through the panes. */
export const greenhouse = (chance: Chance) => {
  const trees = Array.from({ length: 9 }, (_, index) => {
    const [x, reach] = [index * 150 + chance.between(-30, 30), chance.between(90, 170)]
    // The minus signs are part of the text, so `reach` must stay positive. A reach of 100 gives a
    // dome 200 wide and 240 high.
    return `M${x - reach} 640q0-${reach * 2.2} ${reach}-${reach * 2.4}t${reach} ${reach * 2.4}Z`
  }).join('')
  // Above 210 each bar leans in, keeping 0.35 of its distance from 600: the first goes from 20 to
  // 397.
  const bars = Array.from(
    { length: 8 },
    (_, index) => `M${index * 170 + 20} 210V640M${index * 170 + 20} 210L${600 + (index * 170 - 580) * 0.35} 0`,
  )
  return (
    backdrop('#e6efe6', '#cfdfd0') +
    `<path d="${trees}" fill="#8fb097" fill-opacity=".28"/>` +
    `<path d="${bars.join('')}M0 210H${wide}M0 430H${wide}" fill="none" stroke="#fbfdf8" stroke-width="9"/>` +
    `<path d="M0 0H260L620 640H240ZM380 0h90l360 640h-90Z" fill="#fffdf0" fill-opacity=".22"/>` +
    `<rect y="636" width="${wide}" height="${high - 636}" fill="#6f8a76"/>` +
    `<path d="M0 690H${wide}M0 740H${wide}" stroke="#5f7a68" stroke-width="4"/>` +
    board(0, 628, wide, 34, '#c8a67c', '#e6caa3') +
    placeAll(
      [
        { genus: 'rhaphidophora', x: 1092, y: 640, scale: 0.5 },
        { genus: 'alocasia', x: 620, y: 642, scale: 0.42 },
        { genus: 'monstera', x: 850, y: 644, scale: 0.5 },
        { genus: 'syngonium', x: 440, y: 648, scale: 0.3 },
      ],
      chance,
    )
  )
}
