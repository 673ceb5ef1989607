import { Button } from '../Button.tsx'
import { Icon } from '../Icon.tsx'

interface Props {
  listingId?: string
  /** Then the page stays open when the listing is closed or opened again. */
  isChanged: boolean
  isSaving: boolean
  isDuplicating: boolean
  handleDuplicate: () => void
}

/** What else can be done with the listing that is edited. */
export const ListingHeaderActions = ({ isSaving, isDuplicating, handleDuplicate }: Props) => (
  <Button
    clear
    noPadding
    width={40}
    height={40}
    aria-label="Duplicate"
    icon={<Icon family="Feather" name="copy" size={20} />}
    loading={isDuplicating}
    disabled={isSaving && !isDuplicating}
    onPress={handleDuplicate}
  />
)
