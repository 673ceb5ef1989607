/** The only film there is: reviews show it, recordings of shows consist of it, and a staged host sends it. */
export const film = 'http://localhost/services/media/reviews/film.mp4'
