/** A page has one storage for everything. */
export const settleSession = async (_key: string): Promise<void> => undefined
