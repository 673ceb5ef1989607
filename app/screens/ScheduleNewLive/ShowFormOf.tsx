import { useNavigation } from '@react-navigation/native'
import { nanoid } from '@reduxjs/toolkit'
import { useEffect } from 'react'
import { useCopiedPhotos } from '../../components/selling/useCopiedPhotos.ts'
import type { Listing } from '../../domain/records/records.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { useStore } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { selectLeftForms } from '../../store/typed.ts'
import { ShowForm } from './ShowForm.tsx'
import { ShowFormWaiting } from './ShowFormWaiting.tsx'

type Params = NonNullable<RootStackParams['ScheduleNewLive']>

interface Props {
  params: Params
  /** What is edited or copied. */
  show?: Listing
}

/** What the host has begun and not sent yet, be it before the phone ended the app. */
const leftFormId = ({ listingId, isCopy = false }: Params, state: RootState) =>
  selectLeftForms('ScheduleNewLive')(state)
    .filter(({ form }) => !selectSubmission(form)(state).isLoading)
    .map(({ form: [, params = {}] }) => params as Params)
    .find(left => left.listingId === listingId && (left.isCopy ?? false) === isCopy)?.formId

/** Each form has an id, by which another try after a failure goes on with the same show. */
export const ShowFormOf = ({ params, show }: Props) => {
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>()
  const { getState } = useStore()
  const { formId, listingId, isCopy = false } = params
  useEffect(() => {
    if (!formId) setParams({ formId: leftFormId({ listingId, isCopy }, getState()) ?? nanoid() })
  }, [formId, listingId, isCopy, setParams, getState])
  const copied = useCopiedPhotos(isCopy ? show : undefined)

  if (formId && (copied || !isCopy))
    return (
      <ShowForm key={formId} formId={formId} form={['ScheduleNewLive', params]} show={show} copied={copied?.images} />
    )
  return <ShowFormWaiting />
}
