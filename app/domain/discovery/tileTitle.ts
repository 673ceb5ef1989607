const plant = ' 🌱'
/** It never stands alone in a line. */
const tiedPlant = '\u00a0🌱'
const longest = 20

/**
 * A plant's title as it fits on a tile: the first word, and the rest in few letters. Titles end with a small plant,
 * which verified sellers have their badge for.
 */
export function getTileTitle(title = '', isVerified = false) {
  const words = title.endsWith(plant) ? title.slice(0, -plant.length) : title
  const [first = '', ...others] = words.split(' ')
  const rest = [...others.join(' ').trim()]
  const short = rest.length > longest ? [...rest.slice(0, longest), '...'] : rest
  return { first, rest: short.join('') + (isVerified ? '' : tiedPlant) }
}
