interface Props {
  userId: string
  isCurrentUser?: boolean
  /** Without the number of followers. */
  isLight?: boolean
  /** A small pill for dark ground. */
  isExtraLight?: boolean
}

export const FollowUserButton = (_: Props) => null
