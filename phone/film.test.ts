import { expect } from 'vitest'
import { test } from './app.ts'

test('a film plays over the whole screen until somebody closes it', async ({ openPhone, control }) => {
  const content = 'Well rooted. <video>http://localhost:3000/services/media/reviews/film.mp4</video>'
  await control.put('review', { author: 'clover', subject: 'rowan', rating: 5, content, createdAt: '-1m' })
  const somebody = openPhone({ link: 'fernquill.me://shop/rowan' })
  await somebody.press('Play the film')
  const films = () => [...somebody.phone.views.shown()].filter(({ family }) => family.viewName.includes('VideoView'))
  await expect.poll(() => films().some(({ props }) => props.nativeControls)).toBe(true)
  await somebody.happens('VideoView', 'topOnFullscreenExit')
  await somebody.sees('Play the film')
})

test('a replay goes from film to film, on where it was left, and never beside another', async ({ openPhone }) => {
  const somebody = openPhone()
  const { films } = somebody.phone.device
  const plays = (...names: string[]) =>
    expect.poll(() => [...films.values()].map(({ address }) => address.split('/').at(-1))).toEqual(names)
  const end = () => films.forEach(film => film.end())
  await somebody.sees('My Feed')
  somebody.opens('Gallery', { section: 'ShowCards' })
  await somebody.press('Play Monstera night')
  await plays('film.mp4')
  end()
  await plays('film.mp4?second')
  end()
  await plays('film.mp4')
  end()
  await somebody.happens('VideoView', 'topOnFullscreenExit')
  await plays()
  await somebody.press('Play Monstera night')
  await plays('film.mp4?second')

  films.forEach(film => film.fail())
  await somebody.press('Ok')
  await plays()
  await somebody.press('Play Monstera night')
  await plays('film.mp4?second')
  await somebody.press('Play Hoya hour')
  await plays('film.mp4')
})
