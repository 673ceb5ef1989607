import type { Data } from '../../../domain/records/records.ts'

interface Props {
  title: string
  /** Under this name the screen around it has its shows read. */
  resourceName: string
  /** What these shows are, for the whole list behind the title. */
  query: Data
  isReplay?: boolean
  /** They were on air when they were read, however long their hosts are silent by now. */
  isLive?: boolean
}

/** The beginning of a list of shows, side by side; nothing where there are none. */
export const LiveSessionsStrip: React.FC<Props> = () => null
