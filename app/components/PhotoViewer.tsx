interface Props {
  /** Addresses of the photos; the viewer is open while there are any. */
  photos?: readonly string[]
  startAt?: number
  close: () => void
}

/** Photos over the whole screen, to zoom and to leaf through. */
export const PhotoViewer = (_: Props) => null
