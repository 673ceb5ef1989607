/** Who moderates the show, and the way to choose them. */
export const LiveModeratorsRow: React.FC<{ liveId: string }> = () => null
