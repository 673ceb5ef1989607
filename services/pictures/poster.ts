import { high } from './stage.ts'

/** Posters fill a phone's width, or half of it. */
export const poster = { width: 900, height: 1200 }
const scale = 1.35
const all = `width="${poster.width}" height="${poster.height}"`
const night = '#17352b'

/** The right side of a scene above a dark foot, for white words. */
export const drawPoster = (scene: string) =>
  `<g transform="scale(${scale}) translate(-517 0)">${scene}</g>` +
  // Multiplied, light walls turn green; below a plain dark veil they would be grey.
  `<linearGradient id="shade" x2="0" y2="1"><stop offset=".35" stop-color="#fff"/>` +
  `<stop offset=".62" stop-color="#8fae9f"/><stop offset=".8" stop-color="#3f6455"/></linearGradient>` +
  `<rect ${all} fill="url(#shade)" style="mix-blend-mode:multiply"/>` +
  `<linearGradient id="foot" x2="0" y2="1"><stop offset=".6" stop-color="${night}" stop-opacity="0"/>` +
  `<stop offset="${(high * scale) / poster.height - 0.01}" stop-color="${night}"/></linearGradient>` +
  `<rect ${all} fill="url(#foot)"/>`
