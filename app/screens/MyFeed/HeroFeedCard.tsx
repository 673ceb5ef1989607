export const HeroFeedCard = (_props: { openPage: (url: string) => void }) => null
