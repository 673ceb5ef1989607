import { MainTabs } from '../MainTabs.tsx'
import type { mainRoutes } from '../routes.ts'
import { stackOf } from '../stackOf.tsx'
import type { Table } from '../table.ts'
import { editorTable } from './editor.ts'

export const mainTable: Table<typeof mainRoutes> = {
  Main: { screen: MainTabs },
  CreateListingStack: { screen: stackOf(editorTable, 'card') },
}
