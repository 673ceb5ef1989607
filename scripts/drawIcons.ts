// Draws the icons of the phone apps and of the page from the logo: run it by hand when the logo changes.
import { readFileSync, writeFileSync } from 'node:fs'
import { Resvg } from '@resvg/resvg-js'

const [width, height] = [371.7, 288]
const leaves = [
  ...readFileSync('app/components/ui/pictures/AppLogo.tsx', 'utf8').matchAll(
    /\['(?<fill>#\w+)', '(?<outline>[^']+)'\]/g,
  ),
].map(({ groups }) => groups as { fill: string; outline: string })

const ground = `<defs><linearGradient id="ground" x2="0" y2="1"><stop stop-color="#235a2b"/><stop offset="1" stop-color="#143518"/>
</linearGradient></defs><rect width="1024" height="1024"`
const onDark = ['#8cb18e', '#ffffff', '#c6e0b4', '#79b688', '#e7ffd7']
const onlyShape = leaves.map(() => '#ffffff')

/** The logo in the middle of a square, `part` of it wide. */
function draw(name: string, size: number, part: number, colours: readonly string[], behind = '') {
  const scale = (1024 * part) / width
  const paths = leaves.map(({ outline }, leaf) => `<path fill="${colours[leaf]}" d="${outline}"/>`).join('')
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1024 1024">${behind}
<g transform="translate(${(1024 - width * scale) / 2} ${(1024 - height * scale) / 2}) scale(${scale})">${paths}</g></svg>`
  writeFileSync(`app/assets/${name}.png`, new Resvg(svg, { fitTo: { mode: 'width', value: size } }).render().asPng())
}

draw('icon', 1024, 0.66, onDark, `${ground} fill="url(#ground)"/>`)
draw('favicon', 192, 0.72, onDark, `${ground} rx="230" fill="url(#ground)"/>`)
// Android cuts its icons to a shape of the launcher's: only the middle two thirds are sure to be seen.
draw('icon-android', 1024, 0.46, onDark)
draw('icon-android-plain', 1024, 0.46, onlyShape)
draw('notification', 96, 0.92, onlyShape)
draw(
  'splash',
  1024,
  0.96,
  leaves.map(({ fill }) => fill),
)
