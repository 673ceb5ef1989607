import type { RouteName } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { MenuRow, type MenuRowLook } from './MenuRow.tsx'

interface Route {
  readonly screen: RouteName
  readonly params?: Readonly<Record<string, unknown>>
}
export interface Address {
  readonly url: string
  /** Belongs to others, and opens in the system's browser. */
  readonly isExternal?: boolean
}
export type SettingsRow = MenuRowLook & (Route | Address)

/** A row that opens a screen, or an address. */
export const SettingsItem = ({ row, openAddress }: { row: SettingsRow; openAddress: (address: Address) => void }) =>
  'url' in row ? (
    <MenuRow {...row} role={row.isExternal ? 'link' : 'button'} onPress={() => openAddress(row)} />
  ) : (
    <MenuRow {...row} onPress={() => navigate(row.screen, row.params)} />
  )
