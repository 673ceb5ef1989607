/*
 * Draws a portrait whose every feature follows from the username, which seeds one chance shared by
 * all the helpers. The layers are stacked from back to front: ground, leaves, back hair, clothes,
 * face, front hair and then a hat or scarf. That order is also the order in which the helpers draw
 * from chance, so moving, adding or removing a random call can change every later choice and with
 * it existing portraits.
 */
import { chance as seeded } from './chance.ts'
import type { Chance } from './chance.ts'
import { brightness, darker, lighter, mix } from './colour.ts'
import { foliage } from './foliage.ts'
import { hairs } from './hair.ts'
import type { Hair } from './hair.ts'
import { toPng } from './png.ts'

const side = 400
/**
 * The lists below are picked from by seed, so a change in their length or order can give existing
 * users another look.
 */
const grounds = ['#d9e2cf', '#f1dccf', '#efe3cb', '#dbe3e4', '#c4d3c6', '#e7c9b8', '#3f5a50', '#d8d3e0'] as const
const skins = ['#f6d7c3', '#efc3a4', '#e0aa85', '#c98d66', '#a86f4c', '#7f5238', '#5d3b2b'] as const
const manes = ['#2b211f', '#4a3127', '#7a4e32', '#b5793f', '#dcb676', '#a8482f', '#8d8a88', '#d9d5cd'] as const
const cloths = [
  '#6f8f7a',
  '#c9714f',
  '#e9dcc4',
  '#37566b',
  '#d9a441',
  '#a8586a',
  '#8aa7b5',
  '#3f4b46',
  '#e6b3a4',
] as const

const drawClothes = (skin: string, chance: Chance) => {
  const cloth = chance.pick(cloths)
  const fold = darker(cloth, 0.2)
  // Used twice: as the shirt itself and as the clip that keeps the stripes on it.
  const torso = 'M52 400C56 322 104 296 164 284Q200 312 236 284C296 296 344 322 348 400Z'
  const shirt = `<path d="${torso}" fill="${cloth}"/>`
  const sleeves = `<path d="M104 400q4-34-4-56M296 400q-4-34 4-56" fill="none" stroke="${fold}" stroke-width="4" stroke-linecap="round"/>`
  // Each style is a function, so only the picked one is built. None of them draws from chance,
  // which keeps the later choices independent of the style.
  const more = {
    plain: () => `<path d="M164 284Q200 316 236 284" fill="none" stroke="${fold}" stroke-width="6"/>`,
    collar: () =>
      `<path d="M162 282l38 40-30 22-24-52ZM238 282l-38 40 30 22 24-52Z" fill="${lighter(cloth, 0.35)}"/>` +
      `<path d="M200 322v78" stroke="${fold}" stroke-width="3"/>`,
    roll: () => `<path d="M160 262q40 18 80 0l4 34q-44 24-88 0Z" fill="${lighter(cloth, 0.14)}"/>`,
    apron: () =>
      `<path d="M138 400v-58q62 16 124 0v58Z" fill="${mix(cloth, '#2f4a43', 0.75)}"/>` +
      `<path d="M142 344L134 294M258 344L266 294" stroke="${mix(cloth, '#2f4a43', 0.75)}" stroke-width="13"/>`,
    // The clip's id is fixed, which works because a portrait draws its clothes once. Two portraits
    // in one SVG would share it.
    stripes: () =>
      `<clipPath id="torso"><path d="${torso}"/>` +
      `</clipPath><path clip-path="url(#torso)" d="M40 330q160 30 320 0M40 356q160 30 320 0M40 382q160 30 320 0" fill="none" stroke="${lighter(cloth, 0.6)}" stroke-width="9"/>`,
  }[chance.pick(['plain', 'collar', 'roll', 'apron', 'stripes'] as const)]()
  // Goes under the shirt, which covers its lower end; the extras come last and lie over both.
  const neck = `<path d="M174 220h52v62q-26 34-52 0Z" fill="${darker(skin, 0.14)}"/>`
  return neck + shirt + sleeves + more
}

const drawFace = (skin: string, mane: string, mayHaveBeard: boolean, chance: Chance) => {
  const ink = mix(skin, '#1d1310', 0.86)
  // The random question stands first so that it is asked for every face, whatever the hair. The
  // beard also needs a brightness more than 0.22 away from the skin's, or it would hardly show:
  // 0.8 against 0.7 gives none.
  const hasBeard = chance.is(0.45) && mayHaveBeard && Math.abs(brightness(skin) - brightness(mane)) > 0.22
  const beard = 'M143 184Q150 204 172 200 200 190 228 200 250 204 257 184 258 254 200 258 142 254 143 184Z'
  // The white glint sits slightly up and to the right in both eyes, as if from one light.
  const eye = (x: number) =>
    `<ellipse cx="${x}" cy="178" rx="4.6" ry="5.4" fill="${ink}"/><circle cx="${x + 1.6}" cy="176" r="1.5" fill="#fff"/>`
  const brow = (x: number) =>
    `<path d="M${x - 11} 163q11-7 22 0" fill="none" stroke="${mix(mane, ink, 0.4)}" stroke-width="4" stroke-linecap="round"/>`
  // The frame colour is picked even for a face that ends up without glasses, since the text is
  // built before the last random question.
  const glasses = `<path d="M196 178a19 18 0 1 0-38 0 19 18 0 1 0 38 0q4-5 8 0a19 18 0 1 0 38 0 19 18 0 1 0-38 0" fill="#fff" fill-opacity=".18" stroke="${chance.pick(['#3a2f2a', '#a8763e', '#5f7a6c'])}" stroke-width="4"/>`
  return (
    `<path d="M142 168a11 15 0 0 0 0 30ZM258 168a11 15 0 0 1 0 30Z" fill="${darker(skin, 0.08)}"/>` +
    `<path d="M142 164C142 84 258 84 258 164 258 216 234 246 200 246S142 216 142 164Z" fill="${skin}"/>` +
    (hasBeard ? `<path d="${beard}" fill="${mane}"/>` : '') +
    `<g fill="#d9695a" fill-opacity=".22"><circle cx="163" cy="199" r="11"/><circle cx="237" cy="199" r="11"/></g>` +
    eye(177) +
    eye(223) +
    brow(177) +
    brow(223) +
    `<path d="M201 182q7 14-3 16" fill="none" stroke="${darker(skin, 0.3)}" stroke-width="3.4" stroke-linecap="round"/>` +
    `<path d="M184 215q16 14 32 0" fill="none" stroke="${hasBeard ? lighter(skin, 0.3) : mix(skin, '#a03a3c', 0.62)}" stroke-width="4.4" stroke-linecap="round"/>` +
    (chance.is(0.28) ? glasses : '')
  )
}

/** A gardener's hat, or a scarf around the head. */
const drawCover = (kind: 'hat' | 'scarf', chance: Chance) => {
  // A pick of its own, so the cover may or may not match the clothes.
  const cloth = chance.pick(cloths)
  return kind === 'hat'
    ? `<path d="M142 128C140 54 260 54 258 128Z" fill="#e2c088"/><path d="M141 112h118l1 18H140Z" fill="${cloth}"/>` +
        `<path d="M84 138Q200 96 316 138 200 158 84 138Z" fill="#d6ae72"/>`
    : `<path fill-rule="evenodd" d="M200 76C112 76 118 170 124 226 128 276 112 306 96 330 160 356 240 356 304 330 288 306 272 276 276 226 282 170 288 76 200 76ZM200 112C248 112 256 150 254 182 252 222 232 244 200 244S148 222 146 182C144 150 152 112 200 112Z" fill="${cloth}"/>` +
        `<path d="M128 250Q196 300 290 262" fill="none" stroke="${darker(cloth, 0.2)}" stroke-width="5" stroke-linecap="round"/>`
}

/**
 * Compared by identity, so these must be the very objects from hairs; an equal copy would not be
 * found.
 */
const bearded: readonly Hair[] = [hairs.short, hairs.swept, hairs.bald, hairs.curly, hairs.bun]

const drawPortrait = (username: string) => {
  const chance = seeded(username)
  const ground = chance.pick(grounds)
  const skin = chance.pick(skins)
  const mane = chance.pick(manes)
  // The scarf is only asked about when there is no hat: about 12 in 100 get a hat, and 0.88 times
  // 0.1, about 9 in 100, a scarf.
  const cover = chance.is(0.12) ? 'hat' : chance.is(0.1) ? 'scarf' : undefined
  const styles = Object.values(hairs) as [Hair, ...Hair[]]
  // A scarf wraps the whole head, so the hair is left out rather than sticking out behind it. A
  // hat keeps the picked hair and lies on top.
  const hair = cover === 'scarf' ? hairs.bald : chance.pick(styles)
  return (
    `<rect width="${side}" height="${side}" fill="${ground}"/>${foliage(ground, 0.42, chance)}` +
    `<path d="${hair.back}" fill="${darker(mane, 0.22)}"/>${drawClothes(skin, chance)}${drawFace(skin, mane, cover !== 'scarf' && bearded.includes(hair), chance)}` +
    `<path d="${hair.front}" fill="${mane}"/>${cover ? drawCover(cover, chance) : ''}`
  )
}

export const portraitPicture = (username: string): Buffer => toPng(side, side, drawPortrait(username))
