import { isNavigator, type Route, type Routes } from './params.ts'
import { type RouteName, rootRoutes } from './routes.ts'

interface Way {
  /** The navigators around the route, from the root. */
  readonly around: readonly string[]
  readonly route: Route
}

/** To each route; where several navigators have it, to the outermost one, which can open it by itself. */
const ways = new Map<string, Way>()

const found: { around: readonly string[]; screens: Routes }[] = [{ around: [], screens: rootRoutes }]
for (const { around, screens } of found)
  for (const [name, route] of Object.entries(screens)) {
    if (!ways.has(name)) ways.set(name, { around, route })
    if (isNavigator(route)) found.push({ around: [...around, name], screens: route.screens })
  }

export const isRoute = (name: unknown): name is RouteName => ways.has(name as string)
export const wayOf = (name: RouteName) => ways.get(name)!
