import type { Route } from '../http/router.ts'

export const messageRoutes: readonly Route[] = []
