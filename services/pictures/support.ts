import type { Chance } from './chance.ts'
import { darker, lighter } from './colour.ts'
import type { Pot } from './pot.ts'

const woods = ['#c39a6c', '#a87c55', '#d8b78e', '#7d5d45'] as const

/** What carries a pot whose plant hangs down: cords, a shelf or a stool. */
export const drawSupport = ({ x, y, width }: Pot, bottom: number, floor: number, chance: Chance) => {
  const kind = chance.pick(['cords', 'shelf', 'stool'] as const)
  const wood = chance.pick(woods)
  const board = (half: number, high: number) =>
    `<rect x="${x - half}" y="${bottom - 9}" width="${half * 2}" height="${high}" rx="5" fill="${wood}"/>` +
    `<rect x="${x - half}" y="${bottom - 9}" width="${half * 2}" height="7" rx="3" fill="${lighter(wood, 0.35)}"/>`
  if (kind === 'shelf')
    return `<path d="M${x - 300} ${bottom + 14}h600l34 34h-600Z" fill="#12302c" fill-opacity=".13"/>${board(310, 27)}`
  if (kind === 'stool') {
    const leg = (to: number, shade: number) =>
      `<path d="M${x + to * 100 - 9} ${bottom + 12}h18l${to * 34 - 3} ${floor + 34 - bottom}h-12Z" fill="${darker(wood, shade)}"/>`
    return leg(-0.5, 0.4) + leg(0.5, 0.4) + leg(-1, 0.12) + leg(1, 0.2) + board(155, 30)
  }
  const cord = (to: number) => `M${x + to * width * 0.49} ${y + 4}L${x + to * 8} -10`
  return `<path d="${cord(-1)}${cord(1)}${cord(0.25)}" fill="none" stroke="#c2a883" stroke-width="5"/>`
}
