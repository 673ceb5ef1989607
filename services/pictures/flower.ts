/*
 * Builds one flower ball as SVG text. Seventeen places on a spiral are worked out first, and
 * petals, crowns and dots are all derived from that one list, so equal indexes belong to the same
 * star.
 */
import type { Chance } from './chance.ts'
import { darker, lighter, mix } from './colour.ts'
import { blob } from './path.ts'

/** A ball of small waxy stars. */
export const drawUmbel = (x: number, y: number, reach: number, colour: string, chance: Chance) => {
  // Built from the centre outwards and then reversed, so the outer stars are painted first and the
  // inner ones overlap them.
  const stars = Array.from({ length: 17 }, (_, index) => {
    // The square root gives each star about the same area: the first lies at 0.15 of the reach,
    // the last at 0.85.
    const out = Math.sqrt((index + 0.5) / 17) * 0.86
    const angle = index * 2.4
    return {
      x: x + Math.cos(angle) * out * reach,
      y: y + Math.sin(angle) * out * reach * 0.9,
      size: reach * (0.36 - out * 0.1),
      turn: chance.between(0, 1.2),
    }
  }).toReversed()
  const star = (size: number) =>
    stars.map(({ turn, ...at }) =>
      blob(
        Array.from({ length: 10 }, (_, point) => {
          const angle = turn + (point * Math.PI) / 5
          // Even points reach out to 1.3 and odd ones fall back to 0.62, which makes five petals.
          // The blob uses them as control points, so the tips come out round and shorter.
          const far = at.size * size * (point % 2 ? 0.62 : 1.3)
          return [at.x + Math.cos(angle) * far, at.y + Math.sin(angle) * far] as const
        }),
      ),
    )
  const dots = stars.map(
    at =>
      `<circle cx="${at.x.toFixed(1)}" cy="${at.y.toFixed(1)}" r="${(at.size * 0.2).toFixed(1)}" fill="${darker(colour, 0.1)}"/>`,
  )
  const edge = mix(colour, '#8a5a4c', 0.28)
  const [petals, crowns] = [star(1), star(0.4)]
  return (
    `<ellipse cx="${x}" cy="${y + 2}" rx="${reach}" ry="${reach * 0.92}" fill="${mix(colour, '#8a5a4c', 0.4)}"/>` +
    petals
      .map(
        (petal, index) =>
          `<path d="${petal}" fill="${index % 3 ? colour : lighter(colour, 0.35)}" stroke="${edge}" stroke-width="1.2"/>` +
          `<path d="${crowns[index]}" fill="${mix(colour, '#b04a64', 0.45)}"/>${dots[index]}`,
      )
      .join('')
  )
}
