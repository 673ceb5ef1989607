// Draws the pictures of the seller plans: run it by hand to change them.
import { mkdirSync, writeFileSync } from 'node:fs'
import { chance } from '../services/pictures/chance.ts'
import { darker, lighter } from '../services/pictures/colour.ts'
import { drawPotted } from '../services/pictures/potted.ts'
import { smallPng } from './smallPng.ts'

const [width, height] = [600, 900]
/** Where the plants stand; price and buttons lie below, on the dark. */
const table = 545

interface Plan {
  wall: string
  /** The moon behind the plants grows with the plan. */
  glow: string
  reach: number
  rings?: number
  /** Name and variety of a plant, the middle of its foot, and its size. */
  plants: readonly (readonly [genus: string, seed: number, x: number, y: number, scale: number])[]
}

const plans: Record<string, Plan> = {
  freePlan: {
    wall: '#3f5a50',
    glow: '#b9cdbb',
    reach: 150,
    plants: [['syngonium', 0, 300, 567, 0.47]],
  },
  starterPlan: {
    wall: '#2f5f48',
    glow: '#c6e0b4',
    reach: 190,
    plants: [
      ['monstera', 4, 334, 559, 0.6],
      ['philodendron', 5, 133, 577, 0.34],
    ],
  },
  premiumPlan: {
    wall: '#22486b',
    glow: '#a9d0f5',
    reach: 225,
    rings: 1,
    plants: [
      ['alocasia', 2, 122, 555, 0.49],
      ['monstera', 3, 329, 561, 0.68],
      ['syngonium', 4, 496, 579, 0.39],
    ],
  },
  internationalSeller: {
    wall: '#3b2748',
    glow: '#ffd27a',
    reach: 255,
    rings: 3,
    plants: [
      ['anthurium', 5, 126, 551, 0.43],
      ['alocasia', 4, 482, 553, 0.45],
      ['alocasia', 5, 306, 561, 0.58],
      ['philodendron', 5, 198, 585, 0.26],
      ['philodendron', 7, 437, 589, 0.32],
      ['syngonium', 1, 75, 595, 0.28],
    ],
  },
}

const drawPlant = ([genus, seed, x, y, scale]: Plan['plants'][number], place: number) => {
  const { bottom, pot, drawing, silhouette } = drawPotted(genus, `plant${place}`, chance(`${genus} ${seed}`))
  const move = `translate(${x - 400 * scale} ${y - bottom * scale}) scale(${scale})`
  return {
    shadow: `<path transform="translate(18 12) ${move}" d="${silhouette}" fill="#0b1d1a" fill-opacity=".16"/>`,
    plant: `<g transform="${move}"><ellipse cx="${pot.x + 20}" cy="${bottom - 5}" rx="${pot.width * 0.62}" ry="17" fill="#06100e" fill-opacity=".4"/>${drawing}</g>`,
  }
}

const draw = ({ wall, glow, reach, rings = 0, plants }: Plan) => {
  const drawn = plants.map(drawPlant)
  const ring = (index: number) =>
    `<circle cx="300" cy="275" r="${reach + 22 + index * 20}" fill="none" stroke="${glow}" stroke-width="2" stroke-opacity="${0.5 - index * 0.13}"/>`
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>` +
    `<linearGradient id="wall" x2="0" y2="1"><stop stop-color="${lighter(wall, 0.08)}"/><stop offset="1" stop-color="${darker(wall, 0.3)}"/></linearGradient>` +
    `<linearGradient id="moon" x2="0" y2="1"><stop stop-color="${glow}"/><stop offset="1" stop-color="${glow}" stop-opacity=".35"/></linearGradient>` +
    `<linearGradient id="table" x2="0" y2="1"><stop stop-color="${darker(wall, 0.45)}"/><stop offset=".5" stop-color="${darker(wall, 0.8)}"/></linearGradient></defs>` +
    `<rect width="${width}" height="${table}" fill="url(#wall)"/>` +
    Array.from({ length: rings }, (_, index) => ring(index)).join('') +
    `<circle cx="300" cy="275" r="${reach}" fill="url(#moon)"/>` +
    `<rect y="${table}" width="${width}" height="${height - table}" fill="url(#table)"/>` +
    `<rect y="${table}" width="${width}" height="3" fill="${lighter(wall, 0.35)}" fill-opacity=".5"/>` +
    drawn.map(({ shadow }) => shadow).join('') +
    drawn.map(({ plant }) => plant).join('') +
    '</svg>'
  )
}

mkdirSync('app/assets/images', { recursive: true })
for (const [name, plan] of Object.entries(plans)) {
  const picture = smallPng(draw(plan), width)
  writeFileSync(`app/assets/images/${name}.png`, picture)
  console.log(`${name}: ${Math.round(picture.length / 1024)} KB`)
}
