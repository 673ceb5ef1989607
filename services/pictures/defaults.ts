/*
 * Renders the fallback pictures afresh on each call: a 400 by 400 bust over leaves grown from the
 * fixed seed 'someone', and two scenes chosen by name.
 */
import { chance } from './chance.ts'
import { foliage } from './foliage.ts'
import { toPng } from './png.ts'
import { scenePicture } from './scene.ts'

const wall = '#dfe6d8'

/** Someone without a photo: a plain bust before faint leaves. */
export const defaultPhoto = (): Buffer =>
  toPng(
    400,
    400,
    `<rect width="400" height="400" fill="${wall}"/>${foliage(wall, 0.78, chance('someone'))}` +
      `<path d="M58 400c2-92 58-124 142-124s140 32 142 124Z" fill="#8fa993"/><circle cx="200" cy="174" r="76" fill="#9db5a0"/>`,
  )

export const defaultHero = (): Buffer => scenePicture('hero')
export const defaultCover = (): Buffer => scenePicture('cover')
