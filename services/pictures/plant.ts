import { chance as seeded } from './chance.ts'
import { brightness, darker } from './colour.ts'
import { toPng } from './png.ts'
import { drawPotted } from './potted.ts'
import { drawRoom, rooms } from './room.ts'
import { drawSupport } from './support.ts'

const [width, height] = [800, 1000]

/** A portrait of one plant of the genus; the id settles everything that differs between two of them. */
export const drawPlant = (genus: string, id: string) => {
  const chance = seeded(`${genus} ${id}`)
  const { pot, bottom, hangs, variety, silhouette, drawing } = drawPotted(genus, 'leaf', chance)
  const first = chance.pick(rooms)
  // Dark leaves would drown before a dark wall, unless they have broad light patches.
  const isPatched = ['sectors', 'centre', 'margin'].includes(variety.variegation?.kind ?? '')
  const room = first.isDark && !isPatched && brightness(variety.colour) < 0.42 ? rooms[chance.whole(0, 3)]! : first
  const edge = hangs ? 935 : chance.between(790, 850)
  const stand = hangs
    ? drawSupport(pot, bottom, edge, chance)
    : `<ellipse cx="${pot.x + 26}" cy="${bottom - 5}" rx="${pot.width * 0.6}" ry="17" fill="${darker(room.table, 0.6)}" fill-opacity=".3"/>`
  const scene =
    drawRoom(room, width, height, edge, chance) +
    `<path d="${silhouette}" fill="${darker(room.wall, 0.75)}" fill-opacity=".13" transform="translate(58 34)"/>${stand}${drawing}`
  // Half of the rooms have their window on the other side.
  return chance.is(0.5) ? scene : `<g transform="translate(${width}) scale(-1 1)">${scene}</g>`
}

export const plantPicture = (genus: string, id: string): Buffer => toPng(width, height, drawPlant(genus, id))
