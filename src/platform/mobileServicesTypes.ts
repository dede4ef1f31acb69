/** Which family of services the device has for push messages, maps and the like. */
export interface MobileServicesOfDevice {
  services: { hmsAvailable: boolean; gmsAvailable: boolean };
  /** Looks once, when the app starts. */
  updateServicesStatus(): void;
  /** Huawei's services are used only where Google's are missing. */
  useGoogle(): boolean;
}
