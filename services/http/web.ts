import { readFile, stat } from 'node:fs/promises'
import type { IncomingHttpHeaders } from 'node:http'
import { extname, join, sep } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import { type Answer, text } from './answer.ts'

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.wasm': 'application/wasm',
}
const isPacked = (ext: string) => ['.png', '.jpg', '.webp', '.woff2', '.mp4', '.webm'].includes(ext)

const encodings = [
  {
    name: 'br',
    pack: (data: Buffer) => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  },
  { name: 'gzip', pack: (data: Buffer) => promisify(gzip)(data) },
]

interface Found {
  readonly file: string
  readonly size: number
  readonly version: string
}

const look = async (file: string): Promise<Found | undefined> => {
  const found = await stat(file).catch(() => undefined)
  return found?.isFile() ? { file, size: found.size, version: `${found.size}-${found.mtimeMs}` } : undefined
}

/** Serves the web build. Addresses inside the app all lead to its index page. */
export const createWeb = (root: string) => {
  const packed = new Map<string, Promise<Buffer>>()

  /** Joining takes every `..` away first, so nothing outside the build has an address, and no hidden file has one. */
  const inside = (path: string) => {
    try {
      const file = join(root, decodeURIComponent(path))
      const isOpen = file.startsWith(root + sep) && !/\0|\/\./.test(file.slice(root.length))
      return isOpen ? file : undefined
    } catch {
      return undefined
    }
  }

  /** Each file is compressed once. */
  const compressed = ({ file, version }: Found, { name, pack }: (typeof encodings)[number]) => {
    const key = `${name} ${version} ${file}`
    const data = packed.get(key) ?? readFile(file).then(pack)
    packed.set(key, data)
    return data
  }

  return async (path: string, headers: IncomingHttpHeaders): Promise<Answer> => {
    const asked = inside(path)
    // Names in addresses may have dots, as in /shop/moss.and.fern.
    const isPage = !(extname(path) in types)
    const found = (asked && (await look(asked))) ?? (isPage ? await look(join(root, 'index.html')) : undefined)
    if (!found) return text('Not found. The web build makes this page.', 404)

    const ext = extname(found.file)
    const kept: Record<string, string> = {
      'Content-Type': types[ext] ?? 'application/octet-stream',
      ETag: `"${found.version}"`,
      'Cache-Control': /[.-][0-9a-f]{16,}\./.test(found.file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    }
    if (headers['if-none-match'] === kept.ETag) return { status: 304, headers: kept }
    const accepted = headers['accept-encoding']?.toString() ?? ''
    const encoding =
      isPacked(ext) || found.size < 1024 ? undefined : encodings.find(({ name }) => accepted.includes(name))
    if (!encoding) return { status: 200, headers: kept, body: await readFile(found.file) }
    return {
      status: 200,
      headers: { ...kept, 'Content-Encoding': encoding.name },
      body: await compressed(found, encoding),
    }
  }
}
