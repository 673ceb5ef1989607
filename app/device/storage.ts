import AsyncStorage from '@react-native-async-storage/async-storage'

/** The device's key-value store. What is secret belongs into `secureStore`. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (keys: readonly string[]) => AsyncStorage.multiRemove([...keys]),
  keys: () => AsyncStorage.getAllKeys(),
}

/** A stored JSON value; null when there is none or it cannot be read. */
export async function readJson(key: string): Promise<unknown> {
  const text = await storage.get(key)
  try {
    return text === null ? null : JSON.parse(text)
  } catch {
    return null
  }
}
