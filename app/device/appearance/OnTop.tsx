/** Phones draw their sheets over everything else. */
export const OnTop = ({ children }: { children: React.ReactNode }) => children
