import { page } from '../http/answer.ts'
import { notFound } from '../http/refusal.ts'
import { route } from '../http/router.ts'
import { escapeHtml, htmlPage, markdownToHtml } from './html.ts'

/** The web pages that content links to. */
export const articleRoutes = [
  route('GET', '/services/cms/articles/:slug', ({ services, parts }) => {
    const article = services.store.get('pages', parts.slug!)
    if (!article) throw notFound()
    const cover = article.cover ? `<img src="/services/cms/media/${encodeURIComponent(article.cover)}.png" alt="">` : ''
    return page(
      htmlPage(article.title, `${cover}<h1>${escapeHtml(article.title)}</h1>\n${markdownToHtml(article.content)}`),
    )
  }),
]
