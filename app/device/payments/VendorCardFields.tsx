import { CardForm } from '@stripe/stripe-react-native'
import type { ComponentProps, ComponentType } from 'react'

interface Props extends Pick<ComponentProps<typeof CardForm>, 'cardStyle' | 'style'> {
  onChange: (isComplete: boolean) => void
}

/** The vendor's own fields: what is typed there never reaches the app. Browsers have none. */
export const VendorCardFields: ComponentType<Props> | undefined = ({ onChange, ...look }) => (
  <CardForm {...look} onFormComplete={({ complete }) => onChange(complete)} />
)
