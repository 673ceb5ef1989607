import { nanoid } from '@reduxjs/toolkit'
import { useState } from 'react'
import { Button } from '../../../components/ui/Button.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { useSave } from '../../../components/ui/form/useSave.ts'
import { SaveFailed } from '../../../components/ui/SaveFailed.tsx'
import { now } from '../../../device/clock'
import { navigate } from '../../../navigation/service.ts'
import { publishLive } from '../../../store/live/session.ts'
import { Shown } from '../Shown.tsx'

const ways = [
  ['Open as viewer', {}],
  ['Open as host', { isHost: true }],
  ['Practise as host', { isHost: true, shouldKeepPracticeMode: true }],
] as const

/** Opens the room of a show, for its host too, and the page on which that is prepared: no link or push does that. */
export const LiveShows = () => {
  const [liveId, setLiveId] = useState('')
  return (
    <>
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
        <Button
          secondary
          height={48}
          title="Prepare"
          disabled={!liveId}
          onPress={() => navigate('EditLiveSession', { liveId })}
        />
      </Shown>
      <Shown as="a new one, whose id is then above">
        <Plan onPlanned={setLiveId} />
      </Shown>
    </>
  )
}

const Plan = ({ onPlanned }: { onPlanned: (liveId: string) => void }) => {
  const [formId, setFormId] = useState(nanoid)
  const [values, setValues] = useState({ title: '', minutes: '2' })
  const change = (name: string, text: string) => setValues(before => ({ ...before, [name]: text }))
  const form = ['ScheduleNewLive', { formId }] as const
  const { send, isLoading, error } = useSave(form, values, ({ listingId = '' }) => {
    onPlanned(listingId)
    setFormId(nanoid())
  })
  const plan = () => {
    const liveDateTimestamp = now() + Number(values.minutes) * 60_000
    const publicData = { liveDate: new Date(liveDateTimestamp).toISOString(), liveDateTimestamp }
    send(publishLive({ formId, values: { title: values.title, publicData } }, form))
  }
  return (
    <>
      <FormInput name="title" label="Title" value={values.title} onChangeText={change} />
      <FormInput name="minutes" label="Minutes until it starts" value={values.minutes} onChangeText={change} />
      <SaveFailed error={error} />
      <Button height={48} title="Plan a show" disabled={!values.title} loading={isLoading} onPress={plan} />
    </>
  )
}
