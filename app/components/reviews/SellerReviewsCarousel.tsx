/** What others say of a seller, in a row to leaf through. */
export const SellerReviewsCarousel = (_: { authorId: string }) => null
