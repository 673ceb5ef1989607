/** Settings of a build that has everything which other companies do for the app. Nobody is behind these ids. */
export const allVendors = {
  EXPO_PUBLIC_PUSH_APP_ID: 'push-app-id',
  EXPO_PUBLIC_CRASH_REPORT_DSN: 'https://key@crash-reports.test/1',
  EXPO_PUBLIC_FIREBASE_FILES: './firebase-files',
  EXPO_PUBLIC_FACEBOOK_APP_ID: 'facebook-app-id',
  FACEBOOK_CLIENT_TOKEN: 'facebook-client-token',
}
