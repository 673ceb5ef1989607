export const ReviewsScreen = () => null
