import { page } from '../http/answer.ts'
import { notFound } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import { sitePages } from '../seed/sitePages.ts'
import { escapeHtml, htmlPage, markdownToHtml } from './html.ts'

const show = ({ services }: Call, id: string) => {
  const article = services.store.get('pages', id)
  if (!article) throw notFound()
  const cover = article.cover ? `<img src="/services/cms/media/${encodeURIComponent(article.cover)}.png" alt="">` : ''
  return page(
    htmlPage(article.title, `${cover}<h1>${escapeHtml(article.title)}</h1>\n${markdownToHtml(article.content)}`),
  )
}

/** The web pages that content and menus link to. */
export const articleRoutes = [
  route('GET', '/services/cms/articles/:slug', call => show(call, call.parts.slug!)),
  ...sitePages.map(({ id }) => route('GET', `/${id}`, call => show(call, id))),
]
