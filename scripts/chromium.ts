import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './run.ts'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

export const findChromium = () =>
  process.env.CHROMIUM ??
  (process.env.PATH ?? '')
    .split(delimiter)

    .flatMap((folder: string) => names.map(name => join(folder, name)))
    .find(existsSync)

/** The browser for the tests: the one that is there, else Debian's, where this user may install packages. */
export async function ensureChromium(): Promise<string | undefined> {
  const found = findChromium()
  if (found) return found
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    await run('apt-get', ['update', '-qq'])
    await run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-liberation'])
  }
  return findChromium()
}

export const chromiumMissing =
  'The browser tests need Chromium: install it (apt install chromium, brew install --cask chromium), or set CHROMIUM to its path.'
