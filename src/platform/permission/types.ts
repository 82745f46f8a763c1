/** What the device answers about something that the member has to allow. */
export interface DevicePermission {
  status: 'granted' | 'undetermined' | 'denied';
  /** False once only the system's settings can grant it. */
  canAskAgain: boolean;
}
