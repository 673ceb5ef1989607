// @vitest-environment node
import { globSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { parseSync as Parse } from 'vite'
import { expect, test } from 'vitest'

// An import would have the whole package worked through like our own modules.
const { parseSync }: { parseSync: typeof Parse } = createRequire(import.meta.url)('vite')

/** Types may be in one of them, since only one is asked for types. */
const exportsOf = (file: string) =>
  parseSync(file, readFileSync(file, 'utf8'))
    .module.staticExports.flatMap(({ entries }) => entries)
    .flatMap(({ isType, exportName }) => (isType ? [] : [exportName.name]))
    .toSorted()

test.each(globSync('app/device/**/*.web.*'))('%s exports what its file for phones does', file => {
  expect(exportsOf(file)).toEqual(exportsOf(file.replace('.web', '')))
})
