import { plantMark, tiedMark } from '../tiedTitle.ts'

const longest = 20

/**
 * A plant's title as it fits on a tile: the first word, and the rest in few letters. Titles end with a small plant,
 * which verified sellers have their badge for.
 */
export function getTileTitle(title = '', isVerified = false) {
  const words = title.endsWith(plantMark) ? title.slice(0, -plantMark.length) : title
  const [first = '', ...others] = words.split(' ')
  const rest = [...others.join(' ').trim()]
  const short = rest.length > longest ? [...rest.slice(0, longest), '...'] : rest
  return { first, rest: short.join('') + (isVerified ? '' : tiedMark) }
}
