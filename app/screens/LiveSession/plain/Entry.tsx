import { useState } from 'react'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { Control, Row } from './Section.tsx'

interface Props {
  label: string
  action: string
  /** What did not reach the others stays, to be sent again. */
  onEnter: (text: string) => Promise<boolean>
}

/** A text, and what is done with it. */
export const Entry = ({ label, action, onEnter }: Props) => {
  const [text, setText] = useState('')
  const enter = async () => {
    if (await onEnter(text.trim())) setText(now => (now === text ? '' : now))
  }
  return (
    <Row>
      <FormInput name="text" label={label} value={text} onChangeText={(_, next) => setText(next)} />
      <Control title={action} onPress={() => void enter()} />
    </Row>
  )
}
