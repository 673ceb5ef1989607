import { mediaAddress, type MediaPlaces } from '../mediaAddress.ts'

const photoAddress = /https?:\/\/\S+\.(?:jpg|jpeg|gif|png|svg)/g

/** Photos travel as addresses within the text of a message: gives them, and the words without them. */
export function takePhotos(content: string, places: MediaPlaces) {
  const photos: string[] = []
  const words = content.replaceAll(photoAddress, address => {
    const photo = mediaAddress(address, places)
    if (photo) photos.push(photo)
    return photo ? '' : address
  })
  return { words: words.trim(), photos }
}
