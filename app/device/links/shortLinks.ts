import { within } from '../../domain/within.ts'
import { settings } from '../../settings.ts'
import { reportError } from '../monitoring/crash'

/** Whoever follows a link waits no longer for where it leads. */
const PATIENCE = 10_000

/** A web address that a link leads to. */
export interface Link {
  readonly url: string
}

/** Asks the links service where a short link leads. */
async function resolveShortLink(url: string): Promise<Link> {
  const answer = await fetch(`${settings.shortLinkDomain}/resolve?link=${encodeURIComponent(url)}`)
  if (!answer.ok) throw new Error(`The links service answered ${answer.status}`)
  return (await answer.json()) as Link
}

/** What a link leads to, short or not; nothing when that cannot be found out. */
export async function longLinkOf(url: string): Promise<Link | null> {
  if (!url.startsWith(`${settings.shortLinkDomain}/`)) return { url }
  try {
    return await within(PATIENCE, resolveShortLink(url))
  } catch (error) {
    reportError(error)
    return null
  }
}

/** Has a short link made for a page; `info` says where it leads on every platform. */
export async function createShortLink(info: object): Promise<string> {
  const answer = await fetch(`${settings.shortLinkDomain}/v1/shortLinks`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ dynamicLinkInfo: info, suffix: { option: 'SHORT' } }),
  })
  if (!answer.ok) throw new Error(`The links service answered ${answer.status}`)
  return ((await answer.json()) as { shortLink: string }).shortLink
}
