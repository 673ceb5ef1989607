import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { notFound } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import type { Drawing } from './drawer.ts'
import { drawingOf } from './drawings.ts'
import { send } from './send.ts'

const show = async (call: Call, drawing: Drawing) => send(call, await drawingOf(drawing))

const logo = join(import.meta.dirname, '../../app/assets/icon.png')
const film = join(import.meta.dirname, 'review.mp4')

export const pictureRoutes = [
  route('GET', '/services/marketplace/v1/images/:id', call => {
    const image = call.services.store.get('images', call.parts.id!)
    if (!image) throw notFound()
    if (image.drawing) return show(call, image.drawing)
    const { type, base64 } = call.services.store.get('uploads', image.id)!
    return send(call, Buffer.from(base64, 'base64'), type)
  }),
  route('GET', '/services/cms/media/:name.png', call => show(call, ['scene', call.parts.name!])),
  route('GET', '/services/media/plants/:genus/:name.png', call =>
    show(call, ['plant', call.parts.genus!, call.parts.name!]),
  ),
  // What the seeded reviews show.
  route('GET', '/services/media/reviews/photo.png', call => show(call, ['plant', 'philodendron', 'unpacked'])),
  route('GET', '/services/media/reviews/film.mp4', async call => send(call, await readFile(film), 'video/mp4')),
  // A listing without photos shows the marketplace's sign.
  route('GET', '/services/media/defaults/photo.png', async call => send(call, await readFile(logo))),
  route('GET', '/services/media/defaults/hero.png', call => show(call, ['scene', 'poster-hero'])),
  route('GET', '/services/media/defaults/cover.png', call => show(call, ['scene', 'cover'])),
]
