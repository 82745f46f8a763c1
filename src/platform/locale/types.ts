export interface DeviceLocale {
  /** Language codes that the member prefers, best first: "fr", "en". */
  languages(): string[];
  /** Such as "Europe/Paris". */
  timeZone(): string | undefined;
  /** The two letters of the device's region, such as "CI". */
  region(): string | undefined;
}
