import type { Permission } from './permissions.ts'

/** Browsers ask by themselves, at the moment when something is used. */
export const askPermission = async (_permission: Permission): Promise<boolean> => true
export const permissionIsNotRequested = async (_permission: Permission): Promise<boolean> => false
