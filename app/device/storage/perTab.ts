import { readJson, storage } from './storage'

type Take = (left: unknown) => Promise<unknown> | void

/**
 * A place in storage for each tab of a browser, so that none takes for left behind what another one is at work on. What
 * a closed one kept goes to the next that asks. Phones have one app, and one place.
 */
export function perTab(name: string) {
  // Browsers keep them for encrypted pages only, phones not at all.
  const locks = globalThis.navigator?.locks as LockManager | undefined
  const key = locks ? `${name} ${crypto.randomUUID()}` : name
  // Never given back: it ends with the tab.
  void locks?.request(key, () => new Promise(() => {}))
  let own = locks && key

  const handOver = async (take: Take) => {
    const { held = [] } = (await locks?.query()) ?? {}
    const open = new Set(held.map(lock => lock.name))
    const left = (await storage.keys()).filter(one => one.startsWith(name) && one !== own && !open.has(one))
    own = key
    for (const one of left) {
      await take(await readJson(one))
      if (one !== key) await storage.remove([one])
    }
  }
  return {
    key,
    /** Two that open at once share nothing. */
    takeOver: (take: Take) => (locks ? locks.request(name, () => handOver(take)) : handOver(take)),
  }
}
