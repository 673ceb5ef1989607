import { memo } from 'react'

/** Draws a field again only when it is given something new. Unlike `memo` it leaves a component its type parameter. */
export const memoField: <Props extends object>(
  field: (props: Props) => React.ReactNode,
) => (props: Props) => React.ReactNode = memo
