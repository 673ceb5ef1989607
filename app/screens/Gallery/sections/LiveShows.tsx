import { useState } from 'react'
import { Button } from '../../../components/ui/Button.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { navigate } from '../../../navigation/service.ts'
import { Shown } from '../Shown.tsx'

const ways = [
  ['Open as viewer', {}],
  ['Open as host', { isHost: true }],
  ['Practise as host', { isHost: true, shouldKeepPracticeMode: true }],
] as const

/** Opens the room of a show, in which each of its operations has a plain control. */
export const LiveShows = () => {
  const [liveId, setLiveId] = useState('')
  return (
    <Shown as="the room of a show, by its id">
      <FormInput name="liveId" label="Show" value={liveId} onChangeText={(_, id) => setLiveId(id)} />
      {ways.map(([title, params]) => (
        <Button
          key={title}
          secondary
          height={48}
          title={title}
          disabled={!liveId}
          onPress={() => navigate('LiveSession', { liveId, ...params })}
        />
      ))}
    </Shown>
  )
}
