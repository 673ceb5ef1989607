export type CardLayout = 'carousel' | 'large' | 'column'

interface Props {
  id: string
  layout: CardLayout
}

export const ListingCard = (_: Props) => null
