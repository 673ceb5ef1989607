import type { FeedCard } from '../../store/app.ts'

/** A card of the editors, among the plants. */
export const FeedContentCard = (_props: { card: FeedCard; openPage: (url: string) => void }) => null
