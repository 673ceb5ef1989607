import type { Natives } from '../device.ts'

/** Those that the phone shows by itself. */
export const notifications = (): Natives => ({
  ExpoNotificationScheduler: {
    getAllScheduledNotificationsAsync: async () => [],
    scheduleNotificationAsync: async (id: string) => id,
  },
})
