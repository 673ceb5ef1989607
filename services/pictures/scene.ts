import { chance as seeded } from './chance.ts'
import type { Chance } from './chance.ts'
import { toPng } from './png.ts'
import { drawPoster, poster } from './poster.ts'
import { canopy } from './sceneCanopy.ts'
import { greenhouse } from './sceneGreenhouse.ts'
import { shelf, trio, window } from './sceneIndoors.ts'
import { closeUp } from './sceneLeaf.ts'
import { packing, repotting } from './sceneWork.ts'
import { high, wide } from './stage.ts'

/** What a scene's name asks for, by its first word; further words only vary it: `shelf-2`. */
const scenes: Record<string, (chance: Chance) => string> = {
  alocasia: chance => closeUp('alocasia', chance),
  anthurium: chance => closeUp('anthurium', chance),
  hoyas: chance => shelf('hoyas', chance),
  monstera: chance => closeUp('monstera', chance),
  philodendron: chance => trio('philodendron', chance),
  rhaphidophora: chance => trio('rhaphidophora', chance),
  scindapsus: chance => shelf('scindapsus', chance),
  syngonium: chance => trio('syngonium', chance),
  variegation: chance => closeUp('monstera', chance, true),
  greenhouse,
  packing,
  repotting,
  shelf: chance => shelf('hoyas', chance),
  window,
  hero: chance => canopy('#dfe5d6', chance),
  cover: chance => canopy('#28423a', chance),
}

const drawScene = (name: string) => {
  const chance = seeded(name)
  const word = name.split('-')[0]!
  const known = Object.keys(scenes) as [string, ...string[]]
  return scenes[Object.hasOwn(scenes, word) ? word : chance.pick(known)]!(chance)
}

/** A wide picture whose left third is calm, or with `poster-` before its name a tall one with room for white words. */
export const scenePicture = (name: string): Buffer =>
  name.startsWith('poster-')
    ? toPng(poster.width, poster.height, drawPoster(drawScene(name.slice('poster-'.length))))
    : toPng(wide, high, drawScene(name))
