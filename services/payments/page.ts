import { escapeHtml, htmlPage } from '../cms/html.ts'

const style = `
* { box-sizing: border-box }
body { margin: 0 auto; max-width: 30rem; padding: 0 1.25rem 2.5rem; font: 1rem/1.5 system-ui, sans-serif; color: #1f1f1f }
header { display: flex; align-items: center; gap: .5rem; height: 4rem; font-weight: 600 }
header img { width: 1.75rem; height: 1.75rem; border-radius: 7px }
header .back { margin-right: auto; padding: .75rem .75rem .75rem 0; font-weight: 500 }
a { color: #1b4721; text-decoration: none }
h1 { margin: 1rem 0 .25rem; font-size: 1.125rem; font-weight: 500; color: #5c635c }
h1.strong { margin-bottom: .5rem; font-size: 1.5rem; font-weight: 700; line-height: 1.25; color: inherit }
p { margin: .25rem 0 1rem }
small, .quiet { font-size: .875rem; color: #5c635c }
.price { margin: 0; font-size: 2.25rem; font-weight: 700; line-height: 1.2 }
.price.name { font-size: 1.625rem }
.price small { font-size: 1rem; font-weight: 400 }
.box, details, fieldset label { border: 1px solid #dfe3dc; border-radius: 12px }
.box { margin: 1.5rem 0; padding: 0 1rem }
.line { display: flex; align-items: center; gap: .75rem; padding: .875rem 0 }
.line + .line { border-top: 1px solid #ecefe9 }
.line > :last-child:not(:first-child) { margin-left: auto; text-align: right }
.email { overflow-wrap: anywhere }
.line img { width: 3rem; height: 3rem; border-radius: 10px }
.line small { display: block; line-height: 1.35 }
.total { font-weight: 700 }
.card { padding: .125rem .375rem; border-radius: 5px; background: #1a2c6b; color: #fff; font-size: .6875rem; font-weight: 700; text-transform: uppercase }
button { position: relative; display: block; width: 100%; min-height: 3.25rem; margin: 1rem 0; border: 0; border-radius: 12px; background: #1b4721; color: #fff; font: 600 1.0625rem system-ui, sans-serif; cursor: pointer }
button:active { background: #416443 }
button:focus-visible, a:focus-visible, summary:focus-visible, input:focus-visible { outline: 3px solid #79b688; outline-offset: 2px }
button.plain { background: #fff; color: #a61414; box-shadow: inset 0 0 0 1px #a61414 }
[aria-busy] button { color: transparent; pointer-events: none }
[aria-busy] button::after { content: ''; position: absolute; inset: 0; margin: auto; width: 1.25rem; height: 1.25rem; border: 3px solid #fff6; border-top-color: #fff; border-radius: 50%; animation: turn .8s linear infinite }
[aria-busy] button.plain::after { border-color: #a6141444; border-top-color: #a61414 }
@keyframes turn { to { transform: rotate(1turn) } }
[role=alert]:not(:empty) { margin: 1rem 0; padding: .75rem 1rem; border-radius: 12px; background: #fdecea; color: #a61414 }
details { margin: .75rem 0; padding: 0 1rem }
summary { padding: .875rem 0; font-weight: 600; cursor: pointer }
fieldset { margin: 0 0 .75rem; padding: 0; border: 0 }
fieldset label { display: flex; align-items: center; gap: .75rem; margin: .5rem 0; padding: .75rem; line-height: 1.35 }
fieldset label:has(:checked) { border-color: #1b4721; background: #f3f9ee }
fieldset small { display: block }
.pair { display: flex; gap: .5rem }
.pair label { flex: 1; margin: 0 }
form:has([value=yearly]:checked) .monthly, form:has([value=monthly]:checked) .yearly { display: none }
input[type=radio] { flex: none; width: 1.25rem; height: 1.25rem; margin: 0; accent-color: #1b4721 }
.field { display: block; margin: 1rem 0; font-weight: 500 }
.field input { display: block; width: 100%; height: 3.25rem; margin-top: .375rem; padding: 0 .875rem; border: 1px solid #979797; border-radius: 12px; font: 1.0625rem system-ui, sans-serif }
`

/** Inside the app's sheet a return address is told to the app, which closes the sheet, and never loaded. */
const script = `
const leave = url =>
  parent === window ? location.assign(url) : parent.postMessage(JSON.stringify({ event: 'navigation', url }), '*')
addEventListener('click', event => {
  const link = event.target.closest('a')
  if (!link) return
  event.preventDefault()
  leave(link.getAttribute('href'))
})
addEventListener('submit', async event => {
  event.preventDefault()
  const form = event.target
  const problem = document.querySelector('[role=alert]')
  if (form.ariaBusy) return
  form.ariaBusy = 'true'
  problem.textContent = ''
  try {
    const answer = await fetch(location.href, { method: 'POST', body: new URLSearchParams(new FormData(form)) })
    const { url, error } = await answer.json()
    if (url) return leave(url)
    problem.textContent = error.message
  } catch {
    problem.textContent = 'That did not work. Please try again.'
  }
  form.ariaBusy = null
  problem.scrollIntoView({ block: 'nearest' })
})
`

interface Shown {
  readonly title: string
  readonly back: string
  readonly content: string
}

/** What all pages of the payment provider have in common. */
export const hostedPage = ({ title, back, content }: Shown) =>
  htmlPage(
    title,
    `<header>
<a class="back" href="${escapeHtml(back)}">← Back</a>
<img src="/services/media/defaults/photo.png" alt="">Fernquill
</header>
<main>
${content}
<p role="alert"></p>
</main>
<script>${script}</script>`,
    style,
  )
