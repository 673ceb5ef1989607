import { expect, it } from 'vitest'
import { plainText, wordsOfHtml } from './plainText.ts'

it.each([
  ['Fern &amp; Moss &copy; 2027', 'Fern & Moss © 2027'],
  ['&#8217;&#x2014;', '’—'],
  ['AT&T &unknown; &constructor; &#9999999;', 'AT&T &unknown; &constructor; &#9999999;'],
  ['&amp;lt;', '&lt;'],
])('writes %s out', (text, plain) => {
  expect(plainText(text)).toBe(plain)
})

it.each([
  ['<p>One</p><p class="a">Two<br/>lines</p>', 'One\nTwo\nlines'],
  ['<style>p { color: red }</style><!-- <b>old</b> -->New<script>run(', 'New'],
  ['&lt;b&gt; stays a text', '<b> stays a text'],
])('takes the words out of %s', (html, words) => {
  expect(wordsOfHtml(html)).toBe(words)
})
