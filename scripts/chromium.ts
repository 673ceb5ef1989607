import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { run } from './run.ts'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The one that CHROMIUM names, else the first on the PATH. */
export function findChromium() {
  const { CHROMIUM, PATH = '' } = process.env as Record<string, string | undefined>
  const places = CHROMIUM ? [CHROMIUM] : PATH.split(delimiter).flatMap(folder => names.map(name => join(folder, name)))
  return places.find(existsSync)
}

/** The browser for the tests: the one that is there, else Debian's, where this user may install packages. */
export async function ensureChromium() {
  const found = findChromium()
  if (found || process.env.CHROMIUM) return found
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    await run('apt-get', ['update', '-qq'])
    await run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-liberation'])
  }
  return findChromium()
}

export const chromiumMissing =
  'The browser tests need Chromium: install it (apt install chromium, brew install --cask chromium), or set CHROMIUM to its path.'
