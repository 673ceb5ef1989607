import { picture } from '../http/answer.ts'
import { route } from '../http/router.ts'

const parcel =
  '<path d="M100 40l56 26v66l-56 28-56-28V66Z" fill="#fff"/><path d="M44 66l56 27 56-27M100 93v67M72 53l56 27v24" fill="none" stroke-width="7" stroke-linejoin="round"'
const letter =
  '<rect x="36" y="58" width="128" height="86" rx="8" fill="#fff"/><path d="M40 64l60 46 60-46" fill="none" stroke-width="8" stroke-linejoin="round"'

/** Signs by which the rates of carriers are told apart. */
const signs = { ups: ['#5b3a1e', parcel], usps: ['#274b83', letter] } as const

export const carrierRoutes = Object.entries(signs).map(([name, [colour, sign]]) =>
  route('GET', `/services/media/carriers/${name}.png`, async () => {
    // The renderer is heavy: most starts get along without it.
    const { toPng } = await import('../pictures/png.ts')
    return picture(toPng(200, 200, `<rect width="200" height="200" fill="${colour}"/>${sign} stroke="${colour}"/>`))
  }),
)
