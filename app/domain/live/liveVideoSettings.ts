/** How live screens show a call: by the numbers of the video engine. */
export const liveVideoSettings = {
  hostRole: 1,
  viewerRole: 2,
  /** Pictures fill their tiles, or are shown whole. */
  fullScreenMode: 1,
  aspectRatioMode: 2,
  gridLayout: 0,
  pinnedLayout: 1,
} as const

/** Whoever is on stage sends and receives, all others only receive. */
export type VideoRole = 1 | 2
