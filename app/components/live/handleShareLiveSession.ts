import { t } from '../../i18n/t.ts'
import { linksTo } from '../ui/share/linksTo.ts'
import { shareLink } from '../ui/share/shareLink.ts'

/** Shares a link to a show: into its room, or with the type "preview" to where one waits for it. */
export async function handleShareLiveSession(liveId: string, params?: { readonly type: 'preview' }) {
  if (!liveId) return
  const [link = ''] = await linksTo(`/live/${liveId}${params ? `?type=${params.type}` : ''}`)
  await shareLink(link, t('screen:live:LiveShareIntro', { link }))
}
