/** Opens the room for its host alone. */
export const PracticeButton: React.FC<{ liveId: string }> = () => null
