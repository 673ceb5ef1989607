export const TrendingLivesRow = () => null
