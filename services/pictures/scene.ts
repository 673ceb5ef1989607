import { chance as seeded } from './chance.ts'
import type { Chance } from './chance.ts'
import { drawBanner, drawPoster, poster } from './captioned.ts'
import { toPng } from './png.ts'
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

/** A wide picture. `banner-` and `poster-` before its name make room for white words; a poster is tall. */
export const scenePicture = (name: string): Buffer => {
  const [, format, scene = name] = /^(banner|poster)-(.+)/.exec(name) ?? []
  const drawing = drawScene(scene)
  if (format === 'poster') return toPng(poster.width, poster.height, drawPoster(drawing))
  return toPng(wide, high, format === 'banner' ? drawBanner(drawing) : drawing)
}
