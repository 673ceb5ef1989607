import type { Route } from '../http/router.ts'

export const viewRoutes: readonly Route[] = []
