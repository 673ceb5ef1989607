import { bundle } from '../scripts/bundle.ts'
import type { BareShow } from './bareShow.ts'
import { phonePage } from './phonePage.ts'

declare global {
  var bareShow: BareShow
}

let code: Promise<string> | undefined

/** A page without the app, as one side of a show. */
export async function barePage(side: keyof BareShow) {
  const { app, page } = await phonePage()
  // Any small page of the services will do.
  await page.goto(`${app}/services/media/defaults/photo.png`)
  await page.evaluate(await (code ??= bundle(new URL('bareShow.ts', import.meta.url))))
  await page.evaluate(side => bareShow[side](), side)
  return page
}
