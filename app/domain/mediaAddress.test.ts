import { expect, it } from 'vitest'
import { mediaAddress } from './mediaAddress.ts'

const places = {
  ownMedia: ['https://pictures.test/us/', 'http://localhost:3000/services/media'],
  reviewMediaStorageHost: 'storage.test',
  reviewMediaCdnDomain: 'media.test',
}

it.each([
  ['https://pictures.test/us/a%20leaf.jpg', 'https://pictures.test/us/a%20leaf.jpg'],
  ['http://localhost:3000/services/media/a.png', 'http://localhost:3000/services/media/a.png'],
  ['https://storage.test/starvouch-eu/a.jpg', 'https://starvouch-eu.media.test/a.jpg'],
  ['https://starvouch-eu.media.test/a.jpg', 'https://starvouch-eu.media.test/a.jpg'],
  // Somebody else's account on the same host.
  ['https://pictures.test/them/a.jpg', undefined],
  ['https://pictures.test/us-too/a.jpg', undefined],
  ['https://pictures.test/us/../them/a.jpg', undefined],
  ['https://pictures.test/us/..%2Fthem/a.jpg', undefined],
  ['https://storage.test/other/a.jpg', undefined],
  ['https://storage.test/starvouch-eu@evil.test/a.jpg', undefined],
  // Another host.
  ['https://evil.test/storage.test/starvouch-eu/a.jpg', undefined],
  ['https://pictures.test@evil.test/us/a.jpg', undefined],
  ['https://pictures.test.evil.test/us/a.jpg', undefined],
  ['https://starvouch-eu.media.test.evil.test/a.jpg', undefined],
  ['http://localhost:3001/services/media/a.png', undefined],
  // On its way, everybody could read or change it.
  ['http://pictures.test/us/a.jpg', undefined],
  ['http://storage.test/starvouch-eu/a.jpg', undefined],
  ['javascript:alert(1)', undefined],
  ['data:image/svg+xml,<svg/>', undefined],
  ['file:///etc/passwd', undefined],
  ['/us/a.jpg', undefined],
  ['', undefined],
])('a photo at %s is read from %s', (address, expected) => expect(mediaAddress(address, places)).toBe(expected))
