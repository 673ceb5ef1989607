import { useState } from 'react'
import { Announcement } from '../../components/ui/Announcement.tsx'
import type { Message } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'

/** Says aloud what the other side writes while somebody is in the chat. */
export const News = ({ newest, myId }: { newest?: Message; myId: string }) => {
  const [before] = useState(newest?._id)
  const isNews = newest && newest._id !== before && newest.user._id !== myId
  const text = newest?.text || t('screen:messages:Photo')
  return <Announcement text={isNews ? `${newest.user.name ?? ''}: ${text}` : undefined} />
}
