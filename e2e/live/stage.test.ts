import { expect, test } from '../app.ts'
import { button } from '../buyer.ts'
import { press } from '../seller.ts'
import { listenIn, present } from './seenAndHeard.ts'
import { decide, openShow, watching } from './show.ts'

test('host and viewers see and hear each other, and a guest for as long as both sides want it', async ({
  page: host,
  signedInAs,
  beside,
  control,
}) => {
  const { users, shows } = await control.names()
  const show = shows['show-on-air']!
  await signedInAs('holly')
  const [iris, moss] = [await beside('iris'), await beside('moss')]
  await Promise.all([host, iris, moss].map(listenIn))
  // Two get no token at first, and the side messages of the call never work.
  await control.fail({ path: '/services/video/rtc/*', status: 500, times: 2 })
  await control.fail({ method: 'JOIN', path: `rtm:${show}`, status: 500, times: 999 })
  await Promise.all([
    openShow(host, control, 'show-on-air', 'host'),
    openShow(iris, control, 'show-on-air'),
    openShow(moss, control, 'show-on-air'),
  ])
  await present([host, 1, 0], [iris, 1, 1], [moss, 1, 1])

  // Anybody can send this, and it puts nobody on video.
  await control.broadcast(show, 'users', { action: 'join', userId: users.iris, username: 'iris' })
  await decide(host, 'iris', "End user's Celebrity Video")
  await expect(iris.getByRole('button', { name: 'Your video' })).toHaveCount(0)
  // What nobody asked for opens over nothing that somebody reads.
  await button(iris, /^Note /).click()
  await decide(host, 'iris', 'Invite user to Celebrity Video')
  await expect(iris.getByRole('button', { name: 'You have been invited', includeHidden: true })).toHaveCount(1)
  await iris.waitForTimeout(1000)
  await expect(iris.getByRole('dialog')).toHaveCount(1)
  await iris.keyboard.press('Escape')
  await press(iris, 'Join')
  await present([host, 2, 1], [iris, 2, 1], [moss, 2, 2])

  await iris.context().setOffline(true)
  await control.cutOff(users.iris!)
  await expect(watching(host, 2)).toBeVisible()
  await iris.waitForTimeout(5000)
  await iris.context().setOffline(false)
  // They may come back, and decide that themselves.
  await press(iris, 'Join - Audio Only')
  await press(iris, 'Your video')
  await expect(iris.getByRole('switch', { name: 'Microphone' })).toBeChecked()
  await iris.getByRole('switch', { name: 'Camera', checked: false }).click()
  await present([host, 2, 1], [moss, 2, 2])

  // Another takes their place, who need not fear that they take it back without being asked.
  await decide(host, 'moss', 'Invite user to Celebrity Video')
  await press(moss, 'Join - Audio Only')
  await present([host, 1, 1], [iris, 1, 2], [moss, 1, 1])
  await expect(iris.getByRole('button', { name: /^(Your video|You have been invited)$/ })).toHaveCount(0)
  await press(moss, 'Your video')
  await press(moss, 'Leave')
  await present([host, 1, 0], [iris, 1, 1], [moss, 1, 1])
})
