const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, sign => escapes[sign]!)

/** Headings, lists, pictures and paragraphs, which is all that our own texts use. */
export const markdownToHtml = (markdown: string) =>
  markdown
    .trim()
    .split(/\n{2,}/)
    .map(block => {
      const heading = /^(#{1,3}) (.+)$/.exec(block)
      if (heading) return `<h${heading[1]!.length}>${inline(heading[2]!)}</h${heading[1]!.length}>`
      if (block.startsWith('- '))
        return `<ul>${block
          .split('\n')
          .map(line => `<li>${inline(line.slice(2))}</li>`)
          .join('')}</ul>`
      const picture = /^!\[(.+)\]\(([\w-]+)\)$/.exec(block)
      if (picture) return figure(picture[2]!, picture[1]!)
      return `<p>${inline(block)}</p>`
    })
    .join('\n')

const figure = (name: string, text: string) =>
  `<figure><img src="/services/cms/media/${name}.png" alt=""><figcaption>${escapeHtml(text)}</figcaption></figure>`

/** Links lead to our own pages only. */
const inline = (text: string) =>
  escapeHtml(text)
    .replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>')
    .replace(/\[(.+?)\]\((\/[\w/-]+)\)/g, '<a href="$2">$1</a>')

const articleStyle = `
body { margin: 0 auto; max-width: 40rem; padding: 1.25rem; font: 1.0625rem/1.6 system-ui, sans-serif; color: #1f2a22 }
img { display: block; width: 100%; border-radius: 12px }
h1 { font-size: 1.625rem; line-height: 1.25 }
h2 { font-size: 1.25rem; margin-top: 2rem }
a { color: #2f6b3d; text-underline-offset: 0.2em }
figure { margin: 1.75rem 0 0 }
figcaption { margin-top: 0.5rem; font-size: 0.9375rem; color: #5a6a5e }
figure + h2 { margin-top: 0.75rem }
`

/** A page for the app's web sheet, which learns from the message where it is. */
export const htmlPage = (title: string, body: string, style = articleStyle) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${style}</style>
</head>
<body>
${body}
<script>
if (parent !== window) parent.postMessage(JSON.stringify({ event: 'navigation', url: location.href }), '*')
</script>
</body>
</html>
`
