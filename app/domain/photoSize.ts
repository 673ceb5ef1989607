import type { ListingImage } from './records/records.ts'

const covers = (box: Box) => (photo: Partial<Box>) =>
  (photo.width ?? 0) >= box.width && (photo.height ?? 0) >= box.height

interface Box {
  readonly width: number
  readonly height: number
}

/** The address of the smallest file that fills a box of so many pixels, or of the largest there is. */
export function photoFor({ url, width, height, sizes = [] }: ListingImage, box: Box): string | undefined {
  const files = [{ url, width, height }, ...sizes].sort((a, b) => (a.width ?? 0) - (b.width ?? 0))
  return (files.find(covers(box)) ?? files.at(-1))?.url
}
