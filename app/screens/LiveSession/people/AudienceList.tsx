import { FlashList } from '@shopify/flash-list'
import { useUserList } from './useUserList.tsx'

/** Everybody in the room; it follows who comes and goes. */
export const AudienceList = () => {
  const { key, usersFlatListProps } = useUserList()
  return <FlashList key={key} {...usersFlatListProps} />
}
