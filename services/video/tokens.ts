import { json } from '../http/answer.ts'
import { route } from '../http/router.ts'

/** Whoever asks may join: no engine is served that would look at these. */
export const videoTokenRoutes = [
  route('GET', '/services/video/rtc/:channel/publisher/uid/:uid', ({ parts: { channel, uid } }) =>
    json({ rtcToken: `video:${channel}:${uid}` }),
  ),
  route('GET', '/services/video/rtm/:user', ({ parts: { user } }) => json({ rtmToken: `messages:${user}` })),
]
