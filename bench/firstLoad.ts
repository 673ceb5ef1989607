import type { Figure } from './figure.ts'
import { type App, visit } from './visit.ts'

/** What the browser fetches until the app is usable, as it comes over the wire. */
const kilobytes = (app: App, counts: (type: string) => boolean) => async () => {
  const bytes = (await visit(app)).transfers.map(transfer => (counts(transfer.type) ? transfer.bytes : 0))
  return bytes.reduce((sum, size) => sum + size, 0) / 1000
}

const load = (name: string, counts: (type: string) => boolean): Figure => ({
  name,
  unit: 'KB',
  limit: 2,
  isSteady: true,
  ours: kilobytes('ours', counts),
  reference: kilobytes('reference', counts),
})

/** The pictures belong to the content. */
export const firstLoad = load('Page: first load, gzipped', type => type !== 'image' && type !== 'media')
/** Apart, since the icon font of the reference is as heavy as its scripts. */
export const firstScripts = load('Page: scripts of the first load, gzipped', type => type === 'script')
