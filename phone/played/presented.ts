import type { Platform } from '../../scripts/build.ts'
import type { Engine } from './engine.ts'

/** A sheet of the app's in a window of its own, or a page of the system. */
type Page = object

/**
 * What lies over the app. An iPhone loses a page that is to come where another one lies already or is on its way out,
 * and takes away only what lies on a page that is to go: that one stays, and takes every touch.
 */
export function createPresented(platform: Platform, { later }: Engine) {
  /** The topmost last. */
  let pages: readonly Page[] = []
  const leaving = new Set<Page>()

  function present(page: Page, onto: Page | undefined, shown?: () => void) {
    if (platform === 'ios' && pages.at(-1) !== onto) return false
    pages = [...pages, page]
    later(() => shown?.(), 16)
    return true
  }
  function dismiss(page: Page, gone?: () => void) {
    const place = pages.indexOf(page)
    if (place < 0) return
    if (platform === 'android') {
      pages = pages.filter(other => other !== page)
      return
    }
    const first = pages[place + 1] ?? page
    leaving.add(first)
    later(() => {
      leaving.delete(first)
      if (pages.includes(first)) pages = pages.slice(0, pages.indexOf(first))
      gone?.()
    }, 16)
  }
  return {
    present,
    dismiss,
    top: () => pages.at(-1),
    has: (page: Page) => pages.includes(page),
    /** The system's own pages come over whatever is there, unless that is on its way out. */
    presentOnTop: (page: Page) => {
      const top = pages.at(-1)
      return !(top && leaving.has(top)) && present(page, top)
    },
  }
}
