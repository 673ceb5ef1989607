import AsyncStorage from '@react-native-async-storage/async-storage'
import { parseJson } from '../../domain/parseJson.ts'

/** The device's key-value store. What is secret belongs into `secureStore`. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (keys: readonly string[]) => AsyncStorage.multiRemove([...keys]),
  /** In the browser, what stands in for the system keeps its things in the same place. */
  keys: async () => (await AsyncStorage.getAllKeys()).filter(key => !key.startsWith('fernquill:')),
}

/** A stored JSON value; null when there is none or it cannot be read. */
export const readJson = async (key: string): Promise<unknown> => parseJson(await storage.get(key))
