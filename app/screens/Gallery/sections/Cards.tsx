import { useState } from 'react'
import { CardForm } from '../../../components/buying/CardForm.tsx'
import { MaskedCardNumber } from '../../../components/buying/MaskedCardNumber.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Shown } from '../Shown.tsx'

export const Cards = () => {
  const [isComplete, setIsComplete] = useState(false)
  return (
    <>
      {['visa', 'mastercard', 'discover', 'diners', 'jcb', 'another'].map(brand => (
        <Shown key={brand} as={brand}>
          <MaskedCardNumber brandName={brand} last4="4242" />
        </Shown>
      ))}
      <Shown as="without a number">
        <MaskedCardNumber />
      </Shown>
      <Shown as="a new card">
        <CardForm onChange={card => setIsComplete(card !== undefined)} />
        <AppText muted>{isComplete ? 'Complete' : 'Not complete yet'}</AppText>
      </Shown>
    </>
  )
}
