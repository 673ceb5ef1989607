import type { Device, Natives } from '../device.ts'

type Done = (error: null, result?: unknown) => void

export const storage = ({ storage, keychain }: Device): Natives => ({
  RNCAsyncStorage: {
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        keys.map(key => [key, storage.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) storage.set(key, value)
      done(null)
    },
    multiRemove(keys: string[], done: Done) {
      for (const key of keys) storage.delete(key)
      done(null)
    },
    getAllKeys: (done: Done) => done(null, [...storage.keys()]),
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => keychain.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void keychain.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void keychain.delete(key),
  },
})
