import { type DateTime, dateTime } from '../time/dateTime.ts'

/** Since when sales are exported, by the name of the range: midnight in UTC, or ever. */
const starts = {
  Today: today => today,
  Last7days: today => today.subtract(7, 'day'),
  Last4weeks: today => today.subtract(4, 'week'),
  Last3months: today => today.subtract(3, 'month'),
  Last12months: today => today.subtract(12, 'month'),
  MonthToDate: today => today.startOf('month'),
  YearToDate: today => today.startOf('year'),
  AllTime: () => undefined,
} satisfies Record<string, (today: DateTime) => DateTime | undefined>

export type ExportRange = keyof typeof starts
export const exportRanges = Object.keys(starts) as ExportRange[]

/** Which sales somebody wants a list of. */
export interface ExportWish {
  readonly readyToShipOnly: boolean
  readonly date: string | null
  readonly rangeLabel: string
}

export const startOfRange = (range: ExportRange, now: number) =>
  starts[range](dateTime(now).startOf('day'))?.toISOString() ?? null
