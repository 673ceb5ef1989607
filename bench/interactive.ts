import type { Figure } from './figure.ts'
import { type App, visit } from './visit.ts'

const usableAfter = (app: App) => async () => (await visit(app)).usableAfter

export const interactive: Figure = {
  name: 'Page: from opening until a tab reacts',
  unit: 'ms',
  limit: 1.5,
  ours: usableAfter('ours'),
  reference: usableAfter('reference'),
}
