import { createHash } from 'node:crypto'
import { json, redirect } from '../http/answer.ts'
import { invalid, notFound } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'

const isWebAddress = (url: unknown): url is string =>
  typeof url === 'string' && URL.canParse(url) && /^https?:$/.test(new URL(url).protocol)

/** The same link always has the same code. */
export const codeOf = (url: string) => createHash('sha256').update(url).digest('base64url').slice(0, 10)

const longLink = ({ services, origin }: Call, code: string) => {
  const link = services.store.get('links', code)
  if (!link) throw notFound()
  // Links of our own content are stored without a host.
  return new URL(link.url, origin).href
}

export const linkRoutes = [
  route('POST', '/services/links/v1/shortLinks', ({ services, body, origin }) => {
    const info = (body as { dynamicLinkInfo?: { domainUriPrefix?: unknown; link?: unknown } } | undefined)
      ?.dynamicLinkInfo
    const url = info?.link
    if (!isWebAddress(url)) throw invalid('dynamicLinkInfo.link: a web address.')
    const { id } = services.store.save('links', { id: codeOf(url), url })
    const prefix = isWebAddress(info?.domainUriPrefix) ? info.domainUriPrefix : `${origin}/services/links`
    return json({ shortLink: `${prefix.replace(/\/$/, '')}/${id}` })
  }),
  route('GET', '/services/links/resolve', call => {
    const code = call.query.link?.split(/[?#]/)[0]?.split('/').findLast(Boolean)
    return json({ url: longLink(call, code ?? '') })
  }),
  route('GET', '/services/links/:code', call => redirect(longLink(call, call.parts.code!))),
]
