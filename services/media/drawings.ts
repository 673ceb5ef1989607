import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, readdir, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Drawing } from './drawer.ts'
import { draw } from './studio.ts'

const sources = join(import.meta.dirname, '../pictures')
const cache = join(import.meta.dirname, '../../.data/pictures')

/** The drawing code is part of a picture's name, so a kept file is never an outdated one. */
const digestOfSources = async () => {
  const hash = createHash('sha256')
  for (const file of (await readdir(sources)).toSorted()) hash.update(file).update(await readFile(join(sources, file)))
  return hash.digest('hex')
}

let code: Promise<string> | undefined
const drawn = new Map<string, Promise<Buffer>>()

const find = async (drawing: Drawing): Promise<Buffer> => {
  const name = createHash('sha256').update(JSON.stringify([await (code ??= digestOfSources()), drawing]))
  const file = join(cache, `${name.digest('hex').slice(0, 32)}.png`)
  try {
    return await readFile(file)
  } catch {
    const picture = await draw(drawing)
    await mkdir(cache, { recursive: true })
    // Another server may draw the same picture at this moment: a half-written file must never show.
    const part = `${file}.${randomUUID()}`
    await writeFile(part, picture)
    await rename(part, file)
    return picture
  }
}

/** Draws a picture when it is first asked for; every later answer is the same. */
export const drawingOf = (drawing: Drawing): Promise<Buffer> => {
  const key = drawing.join(' ')
  let picture = drawn.get(key)
  if (!picture) {
    picture = find(drawing)
    drawn.set(key, picture)
    picture.catch(() => drawn.delete(key))
  }
  return picture
}
