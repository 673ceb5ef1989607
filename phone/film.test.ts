import { test } from './app.ts'

test('a film plays over the whole screen until somebody closes it', async ({ openPhone, control }) => {
  const content = 'Well rooted. <video>http://localhost:3000/services/media/reviews/film.mp4</video>'
  await control.put('review', { author: 'clover', subject: 'rowan', rating: 5, content, createdAt: '-1m' })
  const somebody = openPhone({ link: 'fernquill.me://shop/rowan' })
  await somebody.press('Play the film')
  await somebody.happens('VideoView', 'topOnFullscreenExit')
  await somebody.sees('Play the film')
})
