import type { NewPhoto } from '../../domain/photoSet.ts'

/** A photo first: the form for a new plant opens with it. */
export const QuickPhotoButton = (_: { onPhoto: (photo: NewPhoto) => void }) => null
