import { randomUUID } from 'node:crypto'
import { Refusal, forbidden, invalid, notFound } from '../http/refusal.ts'
import { json } from '../http/answer.ts'
import { type Call, route } from '../http/router.ts'
import { findOrder } from '../orders/orders.ts'
import type { Upload } from '../records.ts'
import { readImageFile } from './imageFile.ts'
import { send } from './send.ts'
import { signatureOf } from './signature.ts'

const endings: Readonly<Record<Upload['type'], string>> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'video/mp4': 'mp4',
}
const isType = (type: unknown): type is Upload['type'] => typeof type === 'string' && Object.hasOwn(endings, type)

const addressOf = ({ origin }: Call, id: string, type: Upload['type']) =>
  `${origin}/services/media/files/${id}.${endings[type]}`

/** Photos and films of chats and reviews. They go straight to the media host, which knows no session. */
export const fileRoutes = [
  route('POST', '/services/media/v1_1/local/auto/upload', call => {
    const { file, timestamp, signature, public_id: id } = (call.body ?? {}) as Readonly<Record<string, unknown>>
    const { store } = call.services
    const isAllowed = signature === signatureOf(id, Number(timestamp)) && !store.get('uploads', String(id))
    if (!isAllowed) throw new Refusal(401, 'unauthorized', 'Invalid signature.')
    const [, base64 = ''] = String(file).split(';base64,')
    const image = readImageFile(Buffer.from(base64, 'base64'))
    if (!image) throw invalid('Invalid image file.')
    const { type } = store.save('uploads', { id: String(id), type: image.type, base64 })
    return json({ public_id: id, secure_url: addressOf(call, String(id), type) })
  }),

  route('GET', '/services/media/v1/booking/:order/file', call => {
    findOrder(call, call.parts.order)
    const type = call.headers['file-content-type']
    if (!isType(type)) throw invalid(`file-content-type: one of ${Object.keys(endings).join(', ')}.`)
    const id = randomUUID()
    return json({
      urlToUpload: `${call.origin}/services/media/targets/${id}`,
      urlToRead: addressOf(call, id, type),
      metadata: { 'x-upload-signature': signatureOf(id, type) },
    })
  }),
  route('PUT', '/services/media/targets/:id', ({ services, parts, headers, raw }) => {
    const type = headers['content-type']
    const id = parts.id!
    if (!isType(type) || headers['x-upload-signature'] !== signatureOf(id, type)) throw forbidden()
    if (raw.length === 0) throw invalid('The file is empty.')
    services.store.save('uploads', { id, type, base64: raw.toString('base64') })
    return json({})
  }),

  route('GET', '/services/media/files/:id.:ending', call => {
    const file = call.services.store.get('uploads', call.parts.id!)
    if (!file) throw notFound()
    return send(call, Buffer.from(file.base64, 'base64'), file.type)
  }),
]
