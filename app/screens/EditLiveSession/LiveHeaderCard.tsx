/** The show as it is planned, the way to change that, and the button that goes on air. */
export const LiveHeaderCard: React.FC<{ liveId: string }> = () => null
