import { Markdown } from '../../../components/ui/text/Markdown.tsx'

const everything = `
# Heading 1
## Heading 2
### Heading 3
#### Heading 4
##### Heading 5
###### Heading 6

A paragraph with **bold**, *italic* and ~~struck~~ words, \`code\`, a [page](/editorials), another one at
https://fernquill.test and an address, hello@fernquill.test. It goes on &mdash; after a sign &amp; a
<u>piece of HTML</u> &copy; Fernquill.

- a point
- another one that is long enough to need a second line on every phone
  1. first
  2. second
- [x] done

> A quote that somebody said once, about a plant that grew too fast for its pot.

    npm start

***

| Plant | Light | Water |
| :-- | :-: | --: |
| Hoya | much | little |
| Fern | **little** | much |

<div onclick="alert(1)">Words in HTML<script>alert(2)</script></div>
`

export const Markdowns = () => <Markdown text={everything} />
