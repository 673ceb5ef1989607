import { Button } from '../../../components/ui/Button.tsx'
import { playSound } from '../../../device/live/sounds'
import { Shown } from '../Shown.tsx'

export const LiveSounds = () => (
  <Shown as="what a room plays">
    <Button title="A bid" onPress={() => playSound('ping')} />
    <Button title="An auction begins" onPress={() => playSound('elevator')} />
    <Button title="An auction ends" onPress={() => playSound('bell')} />
    <Button title="Another plant" onPress={() => playSound('pop')} />
  </Shown>
)
