import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

export interface Package {
  readonly name: string
  readonly folder: string
  /** Where its specs are, if React Native's generator writes its native interfaces. */
  readonly codegenConfig?: { readonly jsSrcsDir?: string }
}

/** Every installed package. */
export const packages: readonly Package[] = readdirSync('node_modules')
  .flatMap(name =>
    name.startsWith('@') ? readdirSync(join('node_modules', name)).map(part => `${name}/${part}`) : [name],
  )
  .flatMap(name => {
    const folder = join(process.cwd(), 'node_modules', name)
    const file = join(folder, 'package.json')
    return existsSync(file) ? [{ ...JSON.parse(readFileSync(file, 'utf8')), name, folder }] : []
  })
