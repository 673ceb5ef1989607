import type { PaymentMethod } from '../../domain/records/records.ts'
import type { ChosenCard } from '../../navigation/routes.ts'

const chosen = ({ stripePaymentMethodId: id, card }: PaymentMethod): ChosenCard => ({ id, card })

/** The saved cards, and the one that was typed in for this payment alone; that one stays as it was handed over. */
export const cardsToChoose = (saved: readonly PaymentMethod[] = [], selected?: ChosenCard | false): ChosenCard[] => {
  const cards = saved.map(chosen)
  const isMore = selected && selected.isUsingNewCard && !cards.some(({ id }) => id === selected.id)
  return isMore ? [...cards, selected] : cards
}
