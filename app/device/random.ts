import { getRandomValues } from 'expo-crypto'

/** The script engine of phones has no random source of its own, and ids are made from one. */
export function installRandomSource() {
  globalThis.crypto ??= {} as Crypto
  globalThis.crypto.getRandomValues ??= getRandomValues as Crypto['getRandomValues']
}
