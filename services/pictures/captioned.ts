import { high, wide } from './stage.ts'

const night = '#17352b'

/** Colours under it stay clean, while a plain dark veil turns light walls grey. */
const shade = (line: string, stops: readonly (readonly [offset: number, colour: string])[]) =>
  `<linearGradient id="shade" ${line}>${stops.map(([offset, colour]) => `<stop offset="${offset}" stop-color="${colour}"/>`).join('')}` +
  `</linearGradient><rect width="${wide}" height="1200" fill="url(#shade)" style="mix-blend-mode:multiply"/>`

/** A scene with its lower left in the dark, for white words. */
export const drawBanner = (scene: string) =>
  scene +
  shade(`gradientUnits="userSpaceOnUse" x1="0" y1="${high}" x2="${wide * 0.65}" y2="170"`, [
    [0.1, night],
    [0.45, '#41695a'],
    [0.75, '#9dbbac'],
    [1, '#fff'],
  ])

/** Posters fill a phone's width, or half of it. */
export const poster = { width: 900, height: 1200 }
const scale = 1.35

/** The right side of a scene above a dark foot, for white words. */
export const drawPoster = (scene: string) =>
  `<g transform="scale(${scale}) translate(-517 0)">${scene}</g>` +
  shade('x2="0" y2="1"', [
    [0.35, '#fff'],
    [0.62, '#8fae9f'],
    [0.8, '#3f6455'],
  ]) +
  `<linearGradient id="foot" x2="0" y2="1"><stop offset=".6" stop-color="${night}" stop-opacity="0"/>` +
  `<stop offset="${(high * scale) / poster.height - 0.01}" stop-color="${night}"/></linearGradient>` +
  `<rect width="${poster.width}" height="${poster.height}" fill="url(#foot)"/>`
