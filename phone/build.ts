import { buildPhone } from '../scripts/build.ts'

/** The tests run what a phone gets, as it is now. */
export async function setup() {
  for (const { ok, output } of await Promise.all([buildPhone('android'), buildPhone('ios')]))
    if (!ok) throw new Error(output)
}
