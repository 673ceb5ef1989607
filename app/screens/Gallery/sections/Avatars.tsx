import { UserAvatar } from '../../../components/ui/UserAvatar.tsx'
import { Shown } from '../Shown.tsx'

export const leaf =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80"><rect width="80" height="80" fill="#9dbf9a"/>' +
      '<path fill="#2f5d3a" d="M40 72C8 56 14 20 62 8C70 40 62 62 40 72Z"/></svg>',
  )
const photo = { profilePicture: leaf, firstName: 'Ivy', lastName: 'Moss' }
const named = { firstName: 'Ivy', lastName: 'Moss' }
const nothing = () => {}

export const Avatars = () => (
  <>
    <Shown as="small, medium, large, 110" row>
      <UserAvatar {...photo} size="small" />
      <UserAvatar {...photo} size="medium" />
      <UserAvatar {...photo} size="large" />
      <UserAvatar {...photo} size={110} />
    </Shown>
    <Shown as="initials, a lost photo, one name, no name, operator" row>
      <UserAvatar {...named} size="medium" />
      <UserAvatar {...named} profilePicture="data:image/png,lost" size="medium" />
      <UserAvatar firstName="Ivy" size="medium" />
      <UserAvatar size="medium" />
      <UserAvatar isOperator size="medium" />
    </Shown>
    <Shown as="verified, no border, highlight, verified highlight, initials with highlight" row>
      <UserAvatar {...photo} size="medium" isVerified />
      <UserAvatar {...photo} size="medium" noBorder />
      <UserAvatar {...photo} size="medium" highlight />
      <UserAvatar {...photo} size="medium" highlight isVerified />
      <UserAvatar {...named} size="medium" highlight />
    </Shown>
    <Shown as="live, square, to edit, opens a profile" row>
      <UserAvatar {...photo} size={60} isLive />
      <UserAvatar {...photo} size="large" square />
      <UserAvatar {...photo} size="large" showAccessory handlePress={nothing} />
      <UserAvatar {...named} size="medium" userId="ivy" />
    </Shown>
    <Shown as="large and live" row>
      <UserAvatar {...photo} size={110} isLive handlePress={nothing} />
    </Shown>
  </>
)
