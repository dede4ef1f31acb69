/** What the user allows the app. Each answer is whether it may. */
export interface DevicePermissions {
  /** Asks her when she hasn't decided yet. */
  requestLocationPermission(): Promise<boolean>;
  /** Looks without asking. */
  checkLocationPermission(): Promise<boolean>;
  /** Whether files may be written where other apps find them. */
  hasStoragePermission(): Promise<boolean>;
  /** Asks whether messages may be shown; the system keeps the answer. */
  requestNotificationPermission(): Promise<unknown>;
}
