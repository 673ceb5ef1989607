import { randomUUID } from 'node:crypto'
import { Refusal, invalid } from '../http/refusal.ts'
import { readImageFile } from '../media/imageFile.ts'
import { imageResource } from './images.ts'
import { command, me } from './operation.ts'

const limit = 20 * 1024 * 1024

export const uploadRoutes = [
  command('images/upload', async ({ image: file }, ask) => {
    me(ask)
    if (!(file instanceof Blob)) throw invalid('image: a file.')
    if (file.size > limit) throw new Refusal(413, 'request-upload-over-limit', 'The upload is too large.')
    const content = Buffer.from(await file.arrayBuffer())
    const found = readImageFile(content)
    if (!found) throw invalid('image: a JPEG or PNG file.')

    const { store } = ask.services
    const { type, width, height } = found
    const { id } = store.save('uploads', { id: randomUUID(), type, base64: content.toString('base64') })
    return imageResource(store.save('images', { id, width, height }), ask.origin)
  }),
]
