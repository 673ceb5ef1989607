import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store'

/** A push may start the app while the phone is locked. */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK }

/** The system's keychain or keystore. */
export const secureStore = {
  get: (key: string): Promise<string | null> => getItemAsync(key),
  set: (key: string, value: string): Promise<void> => setItemAsync(key, value, options),
  remove: (key: string): Promise<void> => deleteItemAsync(key),
}
