/** For tests: what a device keeps, as a stand-in for the module of its storage. */
export const kept = new Map<string, string>()

export const storage = {
  get: async (key: string) => kept.get(key) ?? null,
  set: async (key: string, value: string) => void kept.set(key, value),
  remove: async (keys: readonly string[]) => keys.forEach(key => kept.delete(key)),
  keys: async () => [...kept.keys()],
}
export const readJson = async (key: string): Promise<unknown> => JSON.parse(kept.get(key) ?? 'null')

/** Stands in for the module that waits while a page rests: nobody does. */
export const retryLater = (_ms: number, work: () => void) => setTimeout(work, 50)
