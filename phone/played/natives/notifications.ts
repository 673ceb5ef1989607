import type { Device, Natives } from '../device.ts'

/** Those that the phone shows by itself. */
export const notifications = ({ scheduled }: Device): Natives => ({
  ExpoNotificationScheduler: {
    getAllScheduledNotificationsAsync: async () => [],
    scheduleNotificationAsync: async (id: string) => {
      scheduled.add(id)
      return id
    },
    cancelScheduledNotificationAsync: async (id: string) => void scheduled.delete(id),
  },
})
