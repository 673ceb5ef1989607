import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import vm from 'node:vm'
import { test as base, expect, inject } from 'vitest'
import { allVendors } from '../scripts/allVendors.ts'
import { phoneFolder, type Platform } from '../scripts/build.ts'
import { controlOf } from '../services/controlOf.ts'
import { startServices } from '../services/server.ts'
import { createShopper } from '../services/shopper.ts'
import { createClient } from '../services/testing.ts'
import { createPerson } from './person.ts'
import type { Setup } from './played/device.ts'
import { createPhones } from './played/phone.ts'

declare module 'vitest' {
  interface ProvidedContext {
    platform: Platform
  }
}
const platform = inject('platform')
export const isAndroid = platform === 'android'

// All files of a worker share these.
const { url } = await startServices({ port: 0 })
const start = createPhones(platform, url)
const [file = ''] = globSync(join(phoneFolder(platform), '**/*.js'))
const code = readFileSync(file, 'utf8')
const compile = (code: string) => new vm.Script(code, { filename: file })
const script = compile(code)
let bare: vm.Script | undefined

/** The same build as if it had been made without settings. */
const makeBare = () =>
  compile(
    Object.values(allVendors).reduce(
      (code, value) => code.replaceAll(JSON.stringify(value), 'undefined'),
      // The builder has already worked this one out.
      code.replace('hasFirebase: true', 'hasFirebase: false'),
    ),
  )

interface Fixtures {
  control: ReturnType<typeof controlOf>
  /** Starts the app on a phone that holds these things. */
  openPhone: (setup?: Setup) => ReturnType<typeof createPerson>
}

/** Each test finds fresh data, and fails on what a phone would refuse or the app reports. */
export const test = base.extend<Fixtures>({
  control: [
    // oxlint-disable-next-line no-empty-pattern -- Vitest reads the pattern
    async ({}, provide) => {
      const control = controlOf(url)
      await control.reset()
      await provide(control)
    },
    { auto: true },
  ],
  // oxlint-disable-next-line no-empty-pattern -- Vitest reads the pattern
  openPhone: async ({}, provide) => {
    const phones: ReturnType<typeof start>[] = []
    await provide(setup => {
      const phone = start(setup?.isBare ? (bare ??= makeBare()) : script, setup)
      phones.push(phone)
      return createPerson(phone)
    })
    for (const { device } of phones) device.engine.stop()
    expect(phones.flatMap(({ faults }) => [...faults])).toEqual([])
  },
})

/** Somebody who buys without the app, to leave something for it to find. */
export const shopperOf = (username: string) => createShopper(url, username)

/** Somebody's session, as a phone keeps it. */
export async function sessionOf(username: string): Promise<Readonly<Record<string, string>>> {
  const { signIn, kept } = createClient(url)
  await signIn(username)
  return Object.fromEntries([kept()])
}

/** Somebody's record, as the services have it now. */
export async function recordOf(username: string) {
  const record = (await controlOf(url).data('users')).find(({ metadata }) => metadata.username === username)
  if (!record) throw new Error(`There is no ${username}`)
  return record
}
