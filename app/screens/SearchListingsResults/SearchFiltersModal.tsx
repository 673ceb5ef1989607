import type { BottomSheetHandle } from '../../components/BottomSheet.tsx'
import type { Choices } from '../../domain/searchQuery.ts'

interface Props {
  ref: React.Ref<BottomSheetHandle>
  /** What "Clear all" goes back to. */
  initialValues: Choices
  /** What the results on screen were asked with; a new search may have changed it. */
  choices: Choices
  /** The ticked options and the range of prices, and the order apart. */
  handleSearchWithSecondaryFilters: (options: Choices, sort?: string) => void
  /** "Clear all" runs no search yet. */
  setSecondaryFilters: (choices: Choices) => void
  country?: string
}

export const SearchFiltersModal = (_props: Props) => null
