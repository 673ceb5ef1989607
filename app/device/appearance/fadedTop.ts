import type { ScrollViewProps } from 'react-native'

/** Android fades its lists itself. An iPhone has no masks for views: there the list just ends. */
export const fadedTop: Pick<ScrollViewProps, 'style' | 'fadingEdgeLength'> = { fadingEdgeLength: { start: 48, end: 0 } }
