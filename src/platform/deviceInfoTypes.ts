export interface DeviceInfo {
  /** The version name, numbers joined by points. */
  getAppVersion(): string;
  getBuildNumber(): string;
  /** The device's address in its network, "-" when the connection has none. */
  getIPAddress(): Promise<string>;
  isTablet(): boolean;
}
