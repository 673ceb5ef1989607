/** An id as it goes into a request of our own backend; the marketplace's library writes it down as its own kind. */
export const uuid = (id: string) => ({ _sdkType: 'UUID', uuid: id }) as const
export type Uuid = ReturnType<typeof uuid>
