import { MainTabs } from '../MainTabs.tsx'
import type { mainRoutes } from '../routes.ts'
import type { Table } from '../table.ts'

export const mainTable: Table<typeof mainRoutes> = {
  Main: { screen: MainTabs },
}
